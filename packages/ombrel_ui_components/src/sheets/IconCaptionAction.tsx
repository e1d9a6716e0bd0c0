import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { OmbrelPressable } from '../buttons/OmbrelPressable';
import { OmbrelText } from '../text/OmbrelText';
import { colors } from '../theme/colors';

type Props = {
  image: ReactNode;
  caption: string;
  onTap: () => void;
};

/** An image with a caption below it, for the actions at the bottom of a sheet. */
export function IconCaptionAction({ image, caption, onTap }: Props) {
  return (
    <OmbrelPressable onTap={onTap} style={styles.action}>
      {image}
      <OmbrelText variant="medium14" color={colors.blue[800]} numberOfLines={2} style={styles.caption}>
        {caption}
      </OmbrelText>
    </OmbrelPressable>
  );
}

const styles = StyleSheet.create({
  action: { alignItems: 'center', gap: 8, paddingVertical: 6 },
  caption: { textAlign: 'center' },
});
