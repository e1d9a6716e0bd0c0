import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { ImageName } from 'ombrel_ui_components/src/assets/images';
import { OmbrelImageAsset } from 'ombrel_ui_components/src/assets/OmbrelImageAsset';
import { OmbrelAppBar } from 'ombrel_ui_components/src/bars/OmbrelAppBar';
import { OmbrelButton } from 'ombrel_ui_components/src/buttons/OmbrelButton';
import { readingColumn } from 'ombrel_ui_components/src/layout/readingColumn';
import { centeredText } from 'ombrel_ui_components/src/text/centeredText';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { useStrings } from '../../../../localization/strings';

const acorn = 'assets/images/acorn.webp';
const crown = 'assets/images/crown_king.webp';

/** Explains seeds and elections. With `onContinue`, it has a button to continue instead of the back button. */
export function ElectionsExplainer({ onContinue }: { onContinue?: () => void }) {
  const texts = useStrings();
  const { width } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  const imageWidth = Math.min(width, readingColumn.maxWidth);
  return (
    <View style={styles.page}>
      <ScrollView contentContainerStyle={[styles.content, { paddingBottom: bottom + 24 }]}>
        <OmbrelImageAsset name="assets/images/about_elections_header.webp" width={imageWidth} />
        <View style={styles.bar}>
          <OmbrelAppBar showBack={onContinue && false} />
        </View>
        <View style={styles.texts}>
          <OmbrelText variant="bold22" role="heading">
            {texts.seedsHelpRunCommunity}
          </OmbrelText>
          <OmbrelText variant="regular16" color={colors.grey[600]}>
            {texts.seedsExplainerIntro}
          </OmbrelText>
          <Section title={texts.howItWorks}>
            <View style={styles.pair}>
              <ElectionInfoTile image={acorn} text={texts.owningSeedsVote} isHalf />
              <ElectionInfoTile image="assets/images/election.webp" text={texts.voteDirectorMonthly} isHalf />
            </View>
            <ElectionInfoTile image={crown} text={texts.mostVotesWins} />
            <OmbrelText variant="regular16" color={colors.grey[700]}>
              {texts.giveSeedsWarning}
            </OmbrelText>
          </Section>
          <Section title={texts.howOthersGetSeeds}>
            <ElectionInfoRow image={crown} text={texts.seedsTransferable} />
            <ElectionInfoRow image={acorn} text={texts.seedsUniquePerCircle} />
          </Section>
          {onContinue && (
            <View style={styles.footer}>
              <OmbrelButton title={texts.continueLabel} wide onTap={onContinue} />
            </View>
          )}
        </View>
      </ScrollView>
    </View>
  );
}

const Section = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.section}>
    <OmbrelText variant="medium19" role="heading">
      {title}
    </OmbrelText>
    {children}
  </View>
);

type InfoItem = { image: ImageName; text: string };

const ElectionInfoTile = ({ image, text, isHalf }: InfoItem & { isHalf?: boolean }) => (
  <View style={[styles.tile, isHalf && styles.half]}>
    <OmbrelImageAsset name={image} width={isHalf ? 48 : 72} />
    <OmbrelText variant="regular18" color={colors.grey[600]} style={centeredText}>
      {text}
    </OmbrelText>
  </View>
);

const ElectionInfoRow = ({ image, text }: InfoItem) => (
  <View style={styles.row}>
    <OmbrelImageAsset name={image} width={32} height={32} />
    <OmbrelText variant="regular16" color={colors.grey[600]} style={styles.rowText}>
      {text}
    </OmbrelText>
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.grey[100] },
  content: { ...readingColumn, gap: 12 },
  bar: { position: 'absolute', top: 0, left: 0, right: 0, pointerEvents: 'box-none' },
  texts: { paddingHorizontal: 24, paddingVertical: 16, gap: 8 },
  section: { marginTop: 16, paddingTop: 22, gap: 12, borderTopWidth: 1, borderTopColor: colors.grey[300] },
  pair: { flexDirection: 'row', gap: 8 },
  tile: {
    alignItems: 'center',
    gap: 20,
    paddingHorizontal: 12,
    paddingVertical: 16,
    borderRadius: 10,
    backgroundColor: '#2B3F6C0D',
  },
  half: { flex: 1 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingHorizontal: 20,
    paddingVertical: 30,
    borderWidth: 1,
    borderColor: '#EEEEEE',
    borderRadius: 10,
  },
  rowText: { flex: 1 },
  footer: { marginTop: 14 },
});
