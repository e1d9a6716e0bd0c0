import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { ImageName } from '../assets/images';
import { OmbrelImageButton } from '../buttons/OmbrelImageButton';
import { OmbrelText } from '../text/OmbrelText';
import { useUiTexts } from '../OmbrelUiProvider';
import { useStepBack } from './useStepBack';

type Props = {
  titleText?: string;
  titleView?: ReactNode;
  centerTitle?: boolean;
  titleSpacing?: number;
  /** Shown at the right end, in this order. */
  actions?: ReactNode[];
  backIcon?: ImageName;
  iconColor?: string;
  /** Without it the button shows wherever there is a page to go back to. */
  showBack?: boolean;
  onBack?: () => void;
  backLeftPadding?: number;
  backgroundColor?: string;
  /** What the page keeps free; the bar itself stays 64 points high. */
  height?: number;
};

/** The top of a page, below the phone's own status bar. */
export function OmbrelAppBar(props: Props) {
  const { titleText, titleView, centerTitle = true, titleSpacing = 0, actions = [], backgroundColor } = props;
  const { backIcon = 'assets/images/back_arrow.webp', iconColor, backLeftPadding = 8, height = 64 } = props;
  const { backLabel } = useUiTexts();
  const stepBack = useStepBack();
  const { top } = useSafeAreaInsets();
  const [actionsWidth, setActionsWidth] = useState(0);
  const { onBack = stepBack } = props;
  const showBack = props.showBack ?? stepBack !== undefined;

  return (
    <View style={[styles.room, { paddingTop: top, height: top + height, backgroundColor }]}>
      <View style={styles.bar}>
        <View style={[styles.leading, centerTitle && styles.side]}>
          {showBack && (
            <View style={{ paddingLeft: backLeftPadding }}>
              <OmbrelImageButton label={backLabel} asset={backIcon} iconColor={iconColor} onTap={onBack} />
            </View>
          )}
        </View>
        <View style={centerTitle ? styles.centred : [styles.left, { marginLeft: titleSpacing }]}>
          {titleText === undefined ? (
            titleView
          ) : (
            <OmbrelText variant="medium18" role="heading" numberOfLines={1}>
              {titleText}
            </OmbrelText>
          )}
        </View>
        <View style={[styles.trailing, centerTitle && styles.side, { minWidth: actionsWidth }]}>
          <View
            style={styles.actions}
            onLayout={({ nativeEvent }) => setActionsWidth(nativeEvent.layout.width)}
          >
            {actions.map((action, place) => (
              <View key={place} style={styles.action}>
                {action}
              </View>
            ))}
          </View>
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  room: { zIndex: 1 },
  bar: { height: 64, flexDirection: 'row', alignItems: 'center' },
  leading: { minWidth: 72, flexDirection: 'row' },
  // Both ends take the same room, so the title stands in the middle until one of them needs more.
  side: { flexGrow: 1, flexBasis: 0 },
  centred: { flexShrink: 1, alignItems: 'center' },
  left: { flex: 1 },
  trailing: { flexDirection: 'row', justifyContent: 'flex-end' },
  actions: { flexDirection: 'row', flexShrink: 0, paddingRight: 16 },
  action: { paddingLeft: 16 },
});
