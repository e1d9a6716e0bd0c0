import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { ImageName } from '../assets/images';
import { OmbrelImageButton } from '../buttons/OmbrelImageButton';
import { readingColumn } from '../layout/readingColumn';
import { centeredText } from '../text/centeredText';
import { OmbrelText } from '../text/OmbrelText';
import { useUiTexts } from '../OmbrelUiProvider';
import { useGoBack } from './useGoBack';

type Props = {
  titleText?: string;
  titleView?: ReactNode;
  centerTitle?: boolean;
  titleSpacing?: number;
  /** Shown at the right end, in this order. */
  actions?: ReactNode[];
  backIcon?: ImageName;
  iconColor?: string;
  /** By default, the back button is shown if there is a page to go back to. */
  showBack?: boolean;
  onBack?: () => void;
  backLeftPadding?: number;
  backgroundColor?: string;
  /** The height that the page reserves. The bar itself is always 64 points high. */
  height?: number;
};

/** The width that is reserved for the back button. */
const LEADING = 72;

/** The title bar of a page, below the phone's status bar. */
export function OmbrelAppBar(props: Props) {
  const { titleText, titleView, centerTitle = true, titleSpacing = 0, actions = [], backgroundColor } = props;
  const { backIcon = 'assets/images/back_arrow.webp', iconColor, backLeftPadding = 8, height = 64 } = props;
  const { backLabel } = useUiTexts();
  const stepBack = useGoBack();
  const { top } = useSafeAreaInsets();
  const [actionsWidth, setActionsWidth] = useState(0);
  const { onBack = stepBack } = props;
  const showBack = props.showBack ?? stepBack !== undefined;

  return (
    <View style={[styles.container, { paddingTop: top, height: top + height, backgroundColor }]}>
      <View style={styles.bar}>
        <View style={styles.leading}>
          {showBack && (
            <View style={{ paddingLeft: backLeftPadding }}>
              <OmbrelImageButton label={backLabel} asset={backIcon} iconColor={iconColor} onTap={onBack} />
            </View>
          )}
        </View>
        <View style={[styles.middle, centerTitle ? styles.centered : { marginLeft: titleSpacing }]}>
          {centerTitle && <View style={[styles.balance, { width: Math.max(0, actionsWidth - LEADING) }]} />}
          <View style={centerTitle ? styles.title : styles.wide}>
            {titleText === undefined ? (
              titleView
            ) : (
              <OmbrelText
                variant="medium18"
                role="heading"
                numberOfLines={2}
                style={centerTitle && centeredText}
              >
                {titleText}
              </OmbrelText>
            )}
          </View>
          {centerTitle && <View style={[styles.balance, { width: Math.max(0, LEADING - actionsWidth) }]} />}
        </View>
        <View
          style={styles.actions}
          onLayout={({ nativeEvent }) => setActionsWidth(nativeEvent.layout.width)}
        >
          {actions.map((action, index) => (
            <View key={index} style={styles.action}>
              {action}
            </View>
          ))}
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  container: { zIndex: 1 },
  bar: { ...readingColumn, height: 64, flexDirection: 'row', alignItems: 'center' },
  leading: { minWidth: LEADING, flexDirection: 'row' },
  middle: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  centered: { justifyContent: 'center' },
  // Balances the wider end of the bar, so that the title is centered. Shrinks if the title needs the space.
  balance: { flexShrink: 1e6 },
  title: { flexShrink: 1 },
  wide: { flex: 1 },
  actions: { flexDirection: 'row', flexShrink: 0, paddingRight: 16 },
  action: { paddingLeft: 16 },
});
