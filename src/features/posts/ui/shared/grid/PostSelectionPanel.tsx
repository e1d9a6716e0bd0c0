import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { OmbrelButton } from 'ombrel_ui_components/src/buttons/OmbrelButton';
import { OmbrelTextButton } from 'ombrel_ui_components/src/buttons/OmbrelTextButton';
import { readingColumn } from 'ombrel_ui_components/src/layout/readingColumn';
import { AnimatedView } from 'ombrel_ui_components/src/motion/AnimatedView';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { useStrings } from '../../../../../localization/strings';

interface Props {
  title: string;
  actionLabel: string;
  /** Omit it to disable the button. */
  onAction?: () => void;
  onCancel: () => void;
  onHeight: (height: number) => void;
}

/** Shown at the bottom of a page while posts are selected. */
export function PostSelectionPanel({ title, actionLabel, onAction, onCancel, onHeight }: Props) {
  const { cancel } = useStrings();
  const { bottom } = useSafeAreaInsets();
  return (
    <AnimatedView
      role="group"
      aria-label={title}
      onLayout={({ nativeEvent }) => onHeight(nativeEvent.layout.height)}
      style={[styles.panel, fromBelow, { paddingBottom: bottom + 8 }]}
    >
      <View style={styles.content}>
        <OmbrelText variant="medium19" role="heading">
          {title}
        </OmbrelText>
        <View>
          <OmbrelButton title={actionLabel} wide backgroundColor={colors.red[500]} onTap={onAction} />
          <OmbrelTextButton title={cancel} onTap={onCancel} />
        </View>
      </View>
    </AnimatedView>
  );
}

const fromBelow = {
  animationName: { from: { transform: [{ translateY: '100%' }] } },
  animationDuration: 200,
} as const;

const styles = StyleSheet.create({
  panel: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    paddingTop: 20,
    paddingHorizontal: 24,
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    backgroundColor: '#FFFFFF',
    boxShadow: '0px -4px 24px #4B546633',
  },
  content: { ...readingColumn, gap: 16 },
});
