import { OmbrelBusySwitch } from 'ombrel_ui_components/src/inputs/OmbrelBusySwitch';
import { OmbrelListTile } from 'ombrel_ui_components/src/rows/OmbrelListTile';
import { useStrings } from '../../../../localization/strings';
import type { NotificationSettingKind, NotificationSettings } from '../../domain/notificationSettings';

const labels = {
  likes: 'notificationSettingLikes',
  comments: 'notificationSettingComments',
  commentLikes: 'notificationSettingCommentLikes',
  postSaves: 'notificationSettingPostSaves',
  postShares: 'notificationSettingPostShares',
  glitterBombs: 'notificationSettingGlitterBombs',
  newFollowers: 'notificationSettingNewFollowers',
  mentions: 'notificationSettingMentions',
  directMessages: 'notificationSettingDirectMessages',
  postsFromAccountsYouFollow: 'notificationSettingFollowedPosts',
  circleChats: 'notificationSettingCircleChats',
  groupChats: 'notificationSettingGroupChats',
  seeds: 'notificationSettingSeeds',
  circleJoins: 'notificationSettingCircleJoins',
  circleInvites: 'notificationSettingCircleInvites',
} as const satisfies Record<NotificationSettingKind, string>;

interface Props {
  kinds: readonly NotificationSettingKind[];
  settings: NotificationSettings;
  onSwitch: (kind: NotificationSettingKind, isOn: boolean) => Promise<unknown>;
}

/** A switch for each kind of notification. */
export function NotificationSettingsGroup({ kinds, settings, onSwitch }: Props) {
  const texts = useStrings();
  return kinds.map((kind) => (
    <OmbrelListTile
      key={kind}
      title={texts[labels[kind]]}
      titleStyle={{ fontSize: 18, lineHeight: 22 }}
      height={56}
      trailing={
        <OmbrelBusySwitch
          label={texts[labels[kind]]}
          value={settings[kind]}
          onChanged={(isOn) => onSwitch(kind, isOn)}
        />
      }
    />
  ));
}
