import { StyleSheet, View } from 'react-native';
import { OmbrelImageAsset } from 'ombrel_ui_components/src/assets/OmbrelImageAsset';
import { OutlinedNotice } from 'ombrel_ui_components/src/notices/OutlinedNotice';
import { useStrings } from '../../../../localization/strings';

/** Shown if the user has no direct chats. An arrow points from the text to the button that starts one. */
export function ChatsEmptyState() {
  const { noChatsYet, createChatWithFriend } = useStrings();
  return (
    <View style={styles.column}>
      <OutlinedNotice title={noChatsYet} description={createChatWithFriend} imageColor="#ECF8EB" />
      <View style={styles.arrow}>
        <OmbrelImageAsset name="assets/images/pointing_arrow.webp" fit="fill" style={styles.drawing} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  column: { flex: 1, justifyContent: 'flex-end' },
  arrow: {
    height: '33%',
    minHeight: 120,
    maxHeight: 220,
    paddingBottom: 48,
    paddingRight: 84,
    alignItems: 'flex-end',
  },
  drawing: { height: '100%', transform: [{ rotate: '0.0305556rad' }] },
});
