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
  /** The options, such as two buttons. Each handles its own taps. */
  children: ReactNode;
};

/** A sheet with a question, two options and a cancel button. */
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
