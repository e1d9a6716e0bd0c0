import { StyleSheet, View } from 'react-native';
import { OmbrelImageAsset } from 'ombrel_ui_components/src/assets/OmbrelImageAsset';
import { OmbrelImageOrEmojiAvatar } from 'ombrel_ui_components/src/avatars/OmbrelImageOrEmojiAvatar';
import { OmbrelButton } from 'ombrel_ui_components/src/buttons/OmbrelButton';
import { useOmbrelTheme } from 'ombrel_ui_components/src/OmbrelUiProvider';
import { circleAvatarProps } from 'ombrel_ui_components/src/posts/postShapes';
import { OmbrelListTile } from 'ombrel_ui_components/src/rows/OmbrelListTile';
import { formatCompactCount } from 'ombrel_ui_components/src/text/formatCompactCount';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { useStrings } from '../../../localization/strings';
import { openCircleDetails } from '../../circles/domain/openCircleDetails';
import type { SeedHolding } from '../domain/seedHolding';

interface Props {
  holding: SeedHolding;
  /** For choosing seeds to give away. Without it, a tap on the row opens the circle. */
  onChoose?: (holding: SeedHolding) => void;
}

/** The user's seeds of one circle. */
export function SeedHoldingRow({ holding, onChoose }: Props) {
  const { circle, amountAvailable, amountTotal } = holding;
  const { choose, membersCount } = useStrings();
  const { semiBold19, regular16 } = useOmbrelTheme().textStyles;
  const { imageUrl, emoji } = circleAvatarProps(circle);
  const texts = onChoose
    ? { title: formatCompactCount(amountAvailable), subtitle: circle.name }
    : { title: circle.name, subtitle: membersCount(formatCompactCount(circle.membersCount)) };
  return (
    <OmbrelListTile
      {...texts}
      height={75}
      subtitleMaxLines={2}
      titleStyle={semiBold19}
      subtitleStyle={[regular16, { color: colors.blueGrey[600] }]}
      leading={
        <OmbrelImageOrEmojiAvatar
          imageUrl={imageUrl}
          emoji={emoji || '😃'}
          size={40}
          emojiSize={24}
          backgroundColor={colors.grey[200]}
        />
      }
      trailing={
        onChoose ? (
          <OmbrelButton
            title={choose}
            padding={buttonPadding}
            onTap={amountAvailable < 1 ? undefined : () => onChoose(holding)}
          />
        ) : (
          <View style={styles.amount}>
            <OmbrelImageAsset name="assets/images/acorn.webp" width={20} height={20} />
            <OmbrelText variant="medium16">{formatCompactCount(amountTotal)}</OmbrelText>
          </View>
        )
      }
      onTap={onChoose ? undefined : () => void openCircleDetails(circle.id)}
      style={styles.row}
    />
  );
}

const buttonPadding = { left: 24, top: 8, right: 24, bottom: 8 };

const styles = StyleSheet.create({
  row: {
    borderWidth: 1.5,
    borderColor: colors.blueGrey[300],
    borderRadius: 16,
    paddingLeft: 16,
    paddingRight: 8,
  },
  amount: { flexDirection: 'row', alignItems: 'center', gap: 4, paddingRight: 8 },
});
