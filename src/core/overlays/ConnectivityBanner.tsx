import { ActivityIndicator, StyleSheet } from 'react-native';
import Animated, { SlideInUp, SlideOutUp } from 'react-native-reanimated';
import { OmbrelImageAsset } from 'ombrel_ui_components/src/assets/OmbrelImageAsset';
import { useOmbrelTheme } from 'ombrel_ui_components/src/OmbrelUiProvider';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { locate } from '../../dependency_injection/locator';
import { useStrings } from '../../localization/strings';
import { ConnectivityMonitor } from '../connectivity/ConnectivityMonitor';
import { useStore } from '../state/useStore';

const entry = SlideInUp.duration(500);
const exit = SlideOutUp.duration(500);

/** Tells that the connection is lost, and when it is back. */
export function ConnectivityBanner() {
  const status = useStore(locate(ConnectivityMonitor).status);
  const { colors } = useOmbrelTheme();
  const texts = useStrings();
  if (status === 'none') return null;
  const { text, color } = {
    online: { text: texts.connectedToInternet, color: colors.green[500] },
    offline: { text: texts.noInternetConnection, color: colors.pink[500] },
    reconnecting: { text: texts.tryingToReconnect, color: colors.yellow[500] },
  }[status];
  return (
    <Animated.View
      key={status}
      entering={entry}
      exiting={exit}
      role="status"
      style={[styles.banner, { boxShadow: `0px 0px 40px 0px ${color}59` }]}
    >
      {status === 'reconnecting' ? (
        <ActivityIndicator size="small" color={color} />
      ) : (
        <OmbrelImageAsset name={`assets/images/${status}.webp`} width={20} />
      )}
      <OmbrelText variant="medium14" style={styles.text}>
        {text}
      </OmbrelText>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  banner: {
    margin: 20,
    maxWidth: 300,
    padding: 8,
    paddingHorizontal: 14,
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: 100,
    backgroundColor: '#FFFFFF',
  },
  text: { marginLeft: 10, flexShrink: 1 },
});
