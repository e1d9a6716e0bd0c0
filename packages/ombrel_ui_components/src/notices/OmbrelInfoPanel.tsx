import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { OmbrelAvatar } from '../avatars/OmbrelAvatar';
import { centeredText } from '../text/centeredText';
import { OmbrelText } from '../text/OmbrelText';
import { colors } from '../theme/colors';

type Props = {
  /** An emoji or an icon in a disc above the title. */
  image?: string;
  imageColor?: string;
  title?: string;
  description?: string;
  /** Buttons or other content below the text. */
  children?: ReactNode;
  /** Adds a background and a shadow. */
  isCard?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** A centered message in a page or dialog, such as an empty state, a confirmation or a restriction. */
export function OmbrelInfoPanel(props: Props) {
  const { image, imageColor = '#0000000D', title, description, children, isCard, style } = props;
  return (
    <View style={[styles.panel, isCard && styles.card, style]}>
      {image !== undefined && (
        <OmbrelAvatar image={image} size={88} emojiSize={42} backgroundColor={imageColor} />
      )}
      {title !== undefined && (
        <OmbrelText variant="medium19" role="heading" style={[centeredText, styles.title]}>
          {title}
        </OmbrelText>
      )}
      {description !== undefined && (
        <OmbrelText variant="regular16" color={colors.blueGrey[700]} style={centeredText}>
          {description}
        </OmbrelText>
      )}
      {children !== undefined && <View style={styles.footer}>{children}</View>}
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { paddingHorizontal: 20, paddingTop: 26, paddingBottom: 24, alignItems: 'center', gap: 8 },
  card: { borderRadius: 40, backgroundColor: colors.grey[100], boxShadow: '0px 20px 40px 0px #00000024' },
  title: { marginTop: 12 },
  footer: { alignSelf: 'stretch', marginTop: 16 },
});
