import { Fragment } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { OmbrelAppBar } from 'ombrel_ui_components/src/bars/OmbrelAppBar';
import { readingColumn } from 'ombrel_ui_components/src/layout/readingColumn';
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

/** What one wants to hear of. Without knowing all of it nothing can be switched, for a save is of the whole set. */
export default function NotificationSettingsPage() {
  const [{ isLoading }, { settings, load }] = usePresenter(NotificationSettingsPresenter);
  const known = useStore(settings.state);
  const { notificationSettings } = useStrings();
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={styles.page}>
      <OmbrelAppBar titleText={notificationSettings} />
      {known ? (
        <ScrollView contentContainerStyle={[styles.content, { paddingBottom: bottom + 24 }]}>
          {groups.map((kinds, place) => (
            <Fragment key={kinds[0]}>
              {place > 0 && <View style={styles.divider} />}
              <NotificationSettingsGroup
                kinds={kinds}
                settings={known}
                onSwitch={(kind, isOn) => void settings.switch(kind, isOn)}
              />
            </Fragment>
          ))}
        </ScrollView>
      ) : (
        <View style={styles.middle}>
          {isLoading ? <OmbrelLoader /> : <NotLoadedNotice onRetry={() => void load()} />}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.grey[100] },
  content: { ...readingColumn, paddingHorizontal: 8, paddingTop: 8 },
  divider: { height: 1, marginHorizontal: 16, marginVertical: 16, backgroundColor: colors.grey[300] },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
