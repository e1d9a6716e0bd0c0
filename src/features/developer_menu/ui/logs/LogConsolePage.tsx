import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { OmbrelAppBar } from 'ombrel_ui_components/src/bars/OmbrelAppBar';
import { OmbrelImageButton } from 'ombrel_ui_components/src/buttons/OmbrelImageButton';
import { FlashList } from 'ombrel_ui_components/src/lists/FlashList';
import { CenteredMessage } from 'ombrel_ui_components/src/notices/CenteredMessage';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { usePresenter } from '../../../../core/state/usePresenter';
import { useStrings } from '../../../../localization/strings';
import { LogConsolePresenter } from './LogConsolePresenter';

/** The last errors on this device. Long lines scroll sideways. */
export default function LogConsolePage() {
  const [{ events }, presenter] = usePresenter(LogConsolePresenter);
  const { bottom } = useSafeAreaInsets();
  const { nothingToShow } = useStrings();
  return (
    <View style={styles.page}>
      <OmbrelAppBar titleText="Log Console" />
      {events.length === 0 ? (
        <CenteredMessage text={nothingToShow} />
      ) : (
        <ScrollView horizontal style={styles.log} contentContainerStyle={styles.lines} testID="log">
          <FlashList
            data={events}
            contentContainerStyle={styles.end}
            renderItem={({ item }) => (
              <OmbrelText variant="regular12" color="#D32F2F" style={styles.event}>
                {item}
              </OmbrelText>
            )}
          />
        </ScrollView>
      )}
      <View style={[styles.tools, { bottom: bottom + 8 }]}>
        <OmbrelImageButton label="clear" asset="assets/images/delete.webp" onTap={presenter.clear} />
        <OmbrelImageButton label="refresh" asset="assets/images/replay.webp" onTap={presenter.refresh} />
        <OmbrelImageButton
          label="send"
          asset="assets/images/send.webp"
          onTap={() => void presenter.share()}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.grey[100] },
  log: { flex: 1, margin: 8 },
  lines: { width: 1700, height: '100%' },
  event: { backgroundColor: '#EEEEEE', fontVariant: ['tabular-nums'], paddingVertical: 4 },
  end: { paddingBottom: 100 },
  tools: {
    position: 'absolute',
    right: 8,
    flexDirection: 'row',
    gap: 4,
    borderRadius: 24,
    backgroundColor: colors.grey[100],
  },
});
