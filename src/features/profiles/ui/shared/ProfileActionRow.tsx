import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { OmbrelImageAsset } from 'ombrel_ui_components/src/assets/OmbrelImageAsset';
import { OmbrelBusyButton } from 'ombrel_ui_components/src/buttons/OmbrelBusyButton';
import { OmbrelPressable } from 'ombrel_ui_components/src/buttons/OmbrelPressable';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import type { Id } from '../../../../core/paging';
import { usePresenter } from '../../../../core/state/usePresenter';
import { useStrings } from '../../../../localization/strings';
import { followStatusOf, type FollowStatus } from '../../domain/followableUser';
import { useFollowableUser } from '../../domain/PeopleStore';
import { PersonActionsPresenter } from './PersonActionsPresenter';

interface Props {
  userId: Id;
  /** Only for the row on a profile's cover. */
  onShare?: () => void;
}

/** The buttons to follow and message another user. */
export function ProfileActionRow({ userId, onShare }: Props) {
  const isProfile = onShare !== undefined;
  const [, presenter] = usePresenter(PersonActionsPresenter, userId, isProfile ? 'profile' : 'circle');
  const texts = useStrings();
  const person = useFollowableUser(userId);
  const status = person && followStatusOf(person);
  const buttonStyle = useWindowDimensions().width < 360 ? styles.asWideAsLabel : styles.half;
  const color = isProfile ? textOnCoverColor : colors.accent;
  return (
    <View style={styles.row}>
      <View style={buttonStyle}>
        <OmbrelBusyButton
          {...(isProfile && { backgroundColor: colors.grey[100], contentColor: colors.blueGrey[900] })}
          title={texts[labels[status ?? 'follow']]}
          wide
          padding={padding}
          busy={person?.isBlockPending}
          onTap={status && presenter.tapMainButton}
        />
      </View>
      <View style={buttonStyle}>
        <OmbrelBusyButton
          title={texts.chatLabel}
          style="outlined"
          wide
          contentColor={color}
          borderWidth={1.5}
          padding={padding}
          onTap={status === 'blocked' ? undefined : presenter.openChat}
        />
      </View>
      {onShare && (
        <OmbrelPressable label={texts.share} onTap={onShare} style={styles.share}>
          <OmbrelImageAsset name="assets/images/linkIcon.webp" width={18} color={textOnCoverColor} />
        </OmbrelPressable>
      )}
    </View>
  );
}

const labels = {
  follow: 'follow',
  glitterbomb: 'glitterbombAction',
  following: 'following',
  blocked: 'blocked',
} as const satisfies Record<FollowStatus, string>;

export const textOnCoverColor = '#F7F7FE';
const padding = { left: 12, top: 13, right: 12, bottom: 13 };

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8, paddingHorizontal: 24 },
  half: { flex: 1 },
  // In some languages, the label for "following" needs more than half of a small phone.
  asWideAsLabel: { flexGrow: 1, flexShrink: 1 },
  share: {
    width: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 22,
    borderWidth: 1.5,
    borderColor: textOnCoverColor,
  },
});
