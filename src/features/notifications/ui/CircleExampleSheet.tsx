import { StyleSheet, View } from 'react-native';
import { OmbrelAvatar } from 'ombrel_ui_components/src/avatars/OmbrelAvatar';
import { OmbrelListTile } from 'ombrel_ui_components/src/rows/OmbrelListTile';
import { SheetBody } from 'ombrel_ui_components/src/sheets/SheetBody';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { useStrings } from '../../../localization/strings';

/** An example notification about a removed post, with the reasons for its removal. */
export function CircleExampleSheet() {
  const texts = useStrings();
  return (
    <View style={styles.sheet}>
      <SheetBody gap={20}>
        <OmbrelText variant="medium19" role="heading" style={styles.title}>
          {texts.removedPost}
        </OmbrelText>
        <OmbrelListTile
          title={texts.circleModLabel('[circle]')}
          subtitle={texts.removedYourPostFromCircle}
          subtitleMaxLines={2}
          subtitleStyle={{ color: colors.grey[600] }}
          height={75}
          leading={
            <OmbrelAvatar
              image={{ type: 'emoji', text: '👻' }}
              size={40}
              backgroundColor={colors.lightBlue[100]}
            />
          }
          trailing={<OmbrelText variant="regular18">🤞</OmbrelText>}
          style={styles.row}
        />
        <OmbrelText variant="regular16">
          {`${texts.postRemovedBecause}\n\n${texts.containedForbiddenGraphicContent}\n${texts.pleaseReferTo} `}
          <OmbrelText variant="regular16" color={colors.accent}>
            {texts.termsWord}
          </OmbrelText>
          {` ${texts.forMoreDetails}`}
        </OmbrelText>
      </SheetBody>
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: { flexShrink: 1, padding: 20 },
  title: { paddingTop: 20 },
  row: { paddingHorizontal: 0 },
});
