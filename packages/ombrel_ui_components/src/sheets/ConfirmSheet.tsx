import { useEffect, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ImageName } from '../assets/images';
import { OmbrelImageAsset } from '../assets/OmbrelImageAsset';
import { OmbrelBusyButton } from '../buttons/OmbrelBusyButton';
import { OmbrelTextButton } from '../buttons/OmbrelTextButton';
import { doubleTapGuardTime } from '../gestures/doubleTapGuardTime';
import { colors } from '../theme/colors';
import { SheetBody } from './SheetBody';
import { SheetText } from './SheetText';

type SheetAction = { label: string; onTap: () => void };

type Props = {
  title: string;
  text?: string;
  image?: ImageName;
  /** Red unless `isHarmless`. Ignores further taps until its promise has settled. */
  primary: { label: string; onTap: () => void | Promise<unknown>; isHarmless?: boolean };
  /** A text-only button, usually to cancel. */
  secondary?: SheetAction;
  titleAction?: SheetAction;
  /** Shown between the text and the buttons, such as colors to choose from. */
  children?: ReactNode;
};

/** Asks for confirmation, with a title, a text, the action and a way to cancel. */
export function ConfirmSheet({ title, text, image, primary, secondary, titleAction, children }: Props) {
  const { isHarmless } = primary;
  // Ignores the second tap of a double tap that opened this sheet, whose button often appears right under the finger.
  const [acceptsTaps, setAcceptsTaps] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setAcceptsTaps(true), doubleTapGuardTime);
    return () => clearTimeout(timer);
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
      <View style={!acceptsTaps && styles.ignoresTaps}>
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
  ignoresTaps: { pointerEvents: 'none' },
});
