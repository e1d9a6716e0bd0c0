import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { OmbrelButton } from '../buttons/OmbrelButton';
import { OmbrelTextButton } from '../buttons/OmbrelTextButton';
import { useUiTexts } from '../OmbrelUiProvider';
import { SheetText } from '../sheets/SheetText';
import { OmbrelText } from '../text/OmbrelText';

type Props = {
  /** The currently pinned comment, rendered in the same way as on the page. */
  children: ReactNode;
  onConfirm: () => void;
  onCancel: () => void;
};

/** Asks for confirmation before another comment replaces the pinned one. */
export function PinnedCommentChangeDialog({ children, onConfirm, onCancel }: Props) {
  const texts = useUiTexts();
  return (
    <View style={styles.sheet}>
      <SheetText title={texts.changingPinnedComment} text={texts.pinnedCommentWillChange} />
      <View style={styles.comment}>
        <OmbrelText variant="regular14">{texts.currentPinnedComment}</OmbrelText>
        {children}
      </View>
      <View>
        <OmbrelButton title={texts.yesContinue} wide onTap={onConfirm} />
        <OmbrelTextButton title={texts.cancel} onTap={onCancel} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ sheet: { padding: 20, gap: 20 }, comment: { gap: 8 } });
