import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { OmbrelAppBar } from 'ombrel_ui_components/src/bars/OmbrelAppBar';
import { readingColumn } from 'ombrel_ui_components/src/layout/readingColumn';
import { MarkdownText } from 'ombrel_ui_components/src/text/MarkdownText';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { logDebug } from '../../../../core/logging/logger';
import { useStrings } from '../../../../localization/strings';
import { openProblemReport } from '../../../reports/domain/openReport';
import { BulletLines } from './BulletLines';

const ownLinks = ['report'];

function openPart(link: string) {
  if (link === 'report') void openProblemReport();
  else logDebug(`Link ignored: ${link}`);
}

export default function CommunityGuidelinesPage() {
  const texts = useStrings();
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={styles.page}>
      <OmbrelAppBar titleText={texts.communityGuidelinesLower} />
      <ScrollView contentContainerStyle={[styles.content, { paddingBottom: bottom + 84 }]}>
        <OmbrelText variant="bold22" role="heading">
          {texts.guidelinesTitle}
        </OmbrelText>
        <MarkdownText text={texts.guidelinesIntro} ownLinks={ownLinks} onLinkTap={openPart} />
        <OmbrelText variant="bold18" role="heading" style={styles.heading}>
          {texts.guidelinesRespectMembersHeading}
        </OmbrelText>
        <BulletLines text={texts.guidelinesRulesConduct} />
        <OmbrelText variant="bold18" role="heading" style={styles.heading}>
          {texts.guidelinesRespectHeading}
        </OmbrelText>
        <BulletLines text={texts.guidelinesRulesPlatform} />
        <MarkdownText
          text={texts.guidelinesClosing}
          ownLinks={ownLinks}
          onLinkTap={openPart}
          style={styles.heading}
        />
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.grey[100] },
  content: { ...readingColumn, gap: 8, paddingHorizontal: 24, paddingTop: 8 },
  heading: { marginTop: 16 },
});
