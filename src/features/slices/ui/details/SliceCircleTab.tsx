import { StyleSheet, View } from 'react-native';
import { OmbrelImageOrEmojiAvatar } from 'ombrel_ui_components/src/avatars/OmbrelImageOrEmojiAvatar';
import { OmbrelButton } from 'ombrel_ui_components/src/buttons/OmbrelButton';
import { SheetAwareScrollView } from 'ombrel_ui_components/src/layout/SheetAwareScrollView';
import { circleAvatarProps } from 'ombrel_ui_components/src/posts/postShapes';
import { MarkdownText } from 'ombrel_ui_components/src/text/MarkdownText';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { useStrings } from '../../../../localization/strings';
import type { Circle } from '../../../circles/domain/circle';
import { openCircleDetails } from '../../../circles/domain/openCircleDetails';

/** The circle that a slice belongs to. */
export function SliceCircleTab({ circle }: { circle: Circle }) {
  const { circlePage, circleRules } = useStrings();
  return (
    <SheetAwareScrollView contentContainerStyle={styles.content}>
      <View style={styles.card}>
        <OmbrelImageOrEmojiAvatar
          {...circleAvatarProps(circle)}
          size={60}
          emojiSize={28}
          backgroundColor={colors.blue[200]}
        />
        <View style={styles.texts}>
          <OmbrelText variant="regular18" numberOfLines={2}>
            {circle.name}
          </OmbrelText>
          <View style={styles.button}>
            <OmbrelButton
              title={circlePage}
              style="outlined"
              contentColor={colors.red[500]}
              borderWidth={2}
              cornerRadius={12}
              padding={{ left: 24, top: 8, right: 24, bottom: 8 }}
              onTap={() => void openCircleDetails(circle.id)}
            />
          </View>
        </View>
      </View>
      <OmbrelText variant="medium19" role="heading">
        {circleRules}
      </OmbrelText>
      <MarkdownText text={circle.rulesText} />
    </SheetAwareScrollView>
  );
}

const styles = StyleSheet.create({
  content: { padding: 24, gap: 12 },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    padding: 16,
    borderRadius: 16,
    backgroundColor: colors.grey[100],
    boxShadow: '0px 10px 30px 0px #0000000D',
  },
  texts: { flex: 1, gap: 8 },
  button: { flexDirection: 'row' },
});
