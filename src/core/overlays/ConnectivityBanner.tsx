import { useEffect, useState, type ReactNode } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';
import { SafeAreaInsetsContext, useSafeAreaInsets } from 'react-native-safe-area-context';
import { OmbrelImageAsset } from 'ombrel_ui_components/src/assets/OmbrelImageAsset';
import { AnimatedView } from 'ombrel_ui_components/src/motion/AnimatedView';
import { useOmbrelTheme } from 'ombrel_ui_components/src/OmbrelUiProvider';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { locate } from '../../dependency_injection/locator';
import { useStrings } from '../../localization/strings';
import { ConnectivityMonitor } from '../connectivity/ConnectivityMonitor';
import { ObservableStore } from '../state/ObservableStore';
import { useStore } from '../state/useStore';

const slideDuration = 500;
const margin = 8;

/** The height of the banner at the top of the screen; 0 without one. */
const bannerHeight = new ObservableStore(0);

/** Adds the banner's height to the top safe-area inset, so that pages and sheets start below the banner. */
export function BelowBanner({ children }: { children: ReactNode }) {
  const insets = useSafeAreaInsets();
  const top = insets.top + useStore(bannerHeight);
  return (
    <SafeAreaInsetsContext.Provider value={{ ...insets, top }}>{children}</SafeAreaInsetsContext.Provider>
  );
}

/** Shows that the connection is lost, and when it is back. */
export function ConnectivityBanner() {
  const currentStatus = useStore(locate(ConnectivityMonitor).status);
  const [status, setStatus] = useState(currentStatus);
  const { colors } = useOmbrelTheme();
  const texts = useStrings();
  const isLeaving = currentStatus !== status;
  // Let the old banner slide out before the next one appears.
  useEffect(() => {
    if (!isLeaving) return undefined;
    const timer = setTimeout(() => setStatus(currentStatus), status === 'none' ? 0 : slideDuration);
    return () => clearTimeout(timer);
  }, [isLeaving, status, currentStatus]);
  const isShown = status !== 'none';
  useEffect(() => (isShown ? () => bannerHeight.publish(0) : undefined), [isShown]);
  if (!isShown) return null;
  const { text, color } = {
    online: { text: texts.connectedToInternet, color: colors.green[500] },
    offline: { text: texts.noInternetConnection, color: colors.pink[500] },
    reconnecting: { text: texts.tryingToReconnect, color: colors.yellow[500] },
  }[status];
  return (
    <AnimatedView
      key={status}
      role="status"
      onLayout={({ nativeEvent }) => bannerHeight.publish(nativeEvent.layout.height + 2 * margin)}
      style={[styles.banner, { boxShadow: `0px 0px 40px 0px ${color}59` }, isLeaving ? slideOut : slideIn]}
    >
      {status === 'reconnecting' ? (
        <ActivityIndicator size="small" color={color} />
      ) : (
        <OmbrelImageAsset name={`assets/images/${status}.webp`} width={20} />
      )}
      <OmbrelText variant="medium14" style={styles.text}>
        {text}
      </OmbrelText>
    </AnimatedView>
  );
}

const offScreen = { transform: [{ translateY: -150 }] };
const motion = { animationDuration: slideDuration, animationFillMode: 'forwards' } as const;
const slideIn = { ...motion, animationName: { from: offScreen } };
const slideOut = { ...motion, animationName: { to: offScreen } };

const styles = StyleSheet.create({
  banner: {
    marginHorizontal: 20,
    marginVertical: margin,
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
