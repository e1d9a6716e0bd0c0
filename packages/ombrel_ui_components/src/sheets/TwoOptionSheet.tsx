import type { ReactNode } from 'react';
import { View } from 'react-native';
import { OmbrelTextButton } from '../buttons/OmbrelTextButton';
import { useUiTexts } from '../OmbrelUiProvider';
import { SheetBody } from './SheetBody';
import { SheetText } from './SheetText';

type Props = {
  title: string;
  text: string;
  onCancel: () => void;
  /** The options, each of which handles its own taps. */
  children: ReactNode;
};

/** A sheet with a question and a few views to choose from. */
export function TwoOptionSheet({ title, text, onCancel, children }: Props) {
  const { cancel } = useUiTexts();
  return (
    <View style={{ flexShrink: 1, padding: 20, paddingBottom: 12, gap: 16 }}>
      <SheetText title={title} text={text} />
      <SheetBody gap={16}>{children}</SheetBody>
      <OmbrelTextButton title={cancel} onTap={onCancel} />
    </View>
  );
}
