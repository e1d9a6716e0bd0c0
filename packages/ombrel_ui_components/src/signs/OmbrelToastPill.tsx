import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { useIosAnnouncement } from '../focus/useIosAnnouncement';
import { OmbrelShake } from '../motion/OmbrelShake';
import { OmbrelLoader } from './OmbrelLoader';
import { centeredText } from '../text/centeredText';
import { OmbrelText } from '../text/OmbrelText';
import { colors } from '../theme/colors';

type Props = {
  text: string;
  /** An emoji as text, or any small view. */
  icon?: ReactNode;
  loading?: boolean;
  /** Shakes once when it appears, for errors. */
  shake?: boolean;
  textColor?: string;
};

/** A white pill with a short message. The caller decides where and for how long it is shown. */
export function OmbrelToastPill({ text, icon, loading = false, shake = false, textColor }: Props) {
  useIosAnnouncement(text);
  return (
    <OmbrelShake trigger={shake ? 1 : 0} style={styles.pill}>
      {loading && <OmbrelLoader />}
      {typeof icon === 'string' ? <OmbrelText variant="regular18">{icon}</OmbrelText> : icon}
      <OmbrelText variant="regular16" color={textColor} style={styles.text}>
        {text}
      </OmbrelText>
    </OmbrelShake>
  );
}

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    gap: 10,
    paddingLeft: 20,
    paddingRight: 24,
    paddingVertical: 12,
    borderRadius: 100,
    backgroundColor: colors.grey[100],
    boxShadow: '0px 4px 40px 0px #00000029',
    // It may cover a button of the page, such as "Post".
    pointerEvents: 'none',
  },
  text: { ...centeredText, flexShrink: 1 },
});
