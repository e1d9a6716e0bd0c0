import { useEffect, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ImageName } from '../assets/images';
import { OmbrelImageAsset } from '../assets/OmbrelImageAsset';
import { OmbrelBusyButton } from '../buttons/OmbrelBusyButton';
import { OmbrelTextButton } from '../buttons/OmbrelTextButton';
import { doubleTap } from '../gestures/doubleTap';
import { colors } from '../theme/colors';
import { SheetBody } from './SheetBody';
import { SheetText } from './SheetText';

type SheetAction = { label: string; onTap: () => void };

type Props = {
  title: string;
  text?: string;
  image?: ImageName;
  /** Red unless it is harmless. What takes a while holds back a second tap. */
  primary: { label: string; onTap: () => void | Promise<unknown>; isHarmless?: boolean };
  /** The way out, as bare words. */
  secondary?: SheetAction;
  titleAction?: SheetAction;
  /** Stands between the text and the buttons, such as colours to choose from. */
  children?: ReactNode;
};

/** Asks before something is done: a title, a text, the deed and the way out. */
export function ConfirmSheet({ title, text, image, primary, secondary, titleAction, children }: Props) {
  const { isHarmless } = primary;
  // The second of two taps on what asked this would answer it unread: its button often comes to lie under the finger.
  const [isAnswerable, setIsAnswerable] = useState(false);
  useEffect(() => {
    const end = setTimeout(() => setIsAnswerable(true), doubleTap);
    return () => clearTimeout(end);
  }, []);
  return (
    <View style={styles.sheet}>
      <SheetBody gap={20}>
        {image && <OmbrelImageAsset name={image} style={styles.image} />}
        <SheetText
          title={title}
          text={text}
          titleAction={
            titleAction && <OmbrelTextButton title={titleAction.label} onTap={titleAction.onTap} />
          }
        />
        {children}
      </SheetBody>
      <View style={!isAnswerable && styles.untouchable}>
        <OmbrelBusyButton
          title={primary.label}
          wide
          backgroundColor={isHarmless ? colors.accent : colors.red[500]}
          onTap={async () => primary.onTap()}
        />
        {secondary && <OmbrelTextButton title={secondary.label} onTap={secondary.onTap} />}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: { flexShrink: 1, padding: 20, gap: 20 },
  image: { alignSelf: 'center' },
  untouchable: { pointerEvents: 'none' },
});
