import { StyleSheet, View } from 'react-native';
import { HeaderIconButton } from 'ombrel_ui_components/src/shrinking/ShrinkingTopBar';
import { OmbrelCountBadge } from 'ombrel_ui_components/src/signs/OmbrelCountBadge';
import { useStore } from '../../../../core/state/useStore';
import { locate } from '../../../../dependency_injection/locator';
import { useStrings } from '../../../../localization/strings';
import { UnreadNotificationsStore } from '../../../notifications/domain/UnreadNotificationsStore';

export function NotificationsBell({ onTap }: { onTap: () => void }) {
  const unread = useStore(locate(UnreadNotificationsStore));
  const { notificationsTitle, unreadCountLabel } = useStrings();
  return (
    <View>
      <HeaderIconButton
        label={unread > 0 ? `${notificationsTitle}, ${unreadCountLabel(unread)}` : notificationsTitle}
        asset="assets/images/bell.webp"
        onTap={onTap}
      />
      {unread > 0 && (
        <View style={styles.badge}>
          <OmbrelCountBadge count={unread} size={18} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  badge: { position: 'absolute', top: -2, right: -4, pointerEvents: 'none' },
});
