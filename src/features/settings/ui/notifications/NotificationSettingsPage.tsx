import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScrolledPage } from 'ombrel_ui_components/src/layout/ScrolledPage';
import { NotLoadedNotice } from 'ombrel_ui_components/src/notices/NotLoadedNotice';
import { OmbrelLoader } from 'ombrel_ui_components/src/signs/OmbrelLoader';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { usePresenter } from '../../../../core/state/usePresenter';
import { useStore } from '../../../../core/state/useStore';
import { useStrings } from '../../../../localization/strings';
import type { NotificationSettingKind } from '../../domain/notificationSettings';
import { NotificationSettingsGroup } from './NotificationSettingsGroup';
import { NotificationSettingsPresenter } from './NotificationSettingsPresenter';

const groups: readonly (readonly NotificationSettingKind[])[] = [
  [
    'likes',
    'comments',
    'commentLikes',
    'postSaves',
    'postShares',
    'glitterBombs',
    'newFollowers',
    'mentions',
  ],
  ['directMessages', 'postsFromAccountsYouFollow'],
  ['circleChats', 'groupChats'],
  ['seeds', 'circleJoins', 'circleInvites'],
];

/** Shows no switches until the settings are loaded, because the back end only saves the whole set. */
export default function NotificationSettingsPage() {
  const [{ isLoading }, { settings, load, change }] = usePresenter(NotificationSettingsPresenter);
  const loadedSettings = useStore(settings.state);
  const { notificationSettings } = useStrings();
  return (
    <ScrolledPage title={notificationSettings} style={loadedSettings ? styles.content : styles.middle}>
      {loadedSettings &&
        groups.map((kinds, index) => (
          <Fragment key={kinds[0]}>
            {index > 0 && <View style={styles.divider} />}
            <NotificationSettingsGroup kinds={kinds} settings={loadedSettings} onSwitch={change} />
          </Fragment>
        ))}
      {!loadedSettings && (isLoading ? <OmbrelLoader /> : <NotLoadedNotice onRetry={() => void load()} />)}
    </ScrolledPage>
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: 8, paddingTop: 8 },
  divider: { height: 1, marginHorizontal: 16, marginVertical: 16, backgroundColor: colors.grey[300] },
  middle: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
});
