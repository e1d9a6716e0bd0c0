import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { OmbrelTextButton } from '../buttons/OmbrelTextButton';
import { useUiTexts } from '../OmbrelUiProvider';
import type { SheetChoice } from '../sheets/ChoiceSheet';
import { SheetActionBar } from '../sheets/SheetActionBar';
import { SheetText } from '../sheets/SheetText';
import { colors } from '../theme/colors';

type Props = {
  /** The comment, rendered in the same way as on the page. */
  children?: ReactNode;
  isLiked: boolean;
  onReply: () => void;
  onLike: () => void;
  onCancel: () => void;
  // Each of these actions is shown only if it is set.
  onShare?: () => void;
  onReport?: () => void;
  onDelete?: () => void;
  onPin?: () => void;
  onUnpin?: () => void;
};

/** The content of a sheet with the actions for a comment. */
export function CommentActionSheet(props: Props) {
  const { children, isLiked, onReply, onLike, onShare, onCancel, onReport, onDelete, onPin, onUnpin } = props;
  const texts = useUiTexts();
  const actions: (SheetChoice | false | undefined)[] = [
    onReport && { label: texts.reportAction, icon: 'assets/images/info_outlined.webp', onTap: onReport },
    { label: texts.reply, icon: 'assets/images/reply.webp', onTap: onReply },
    onDelete && { label: texts.deleteAction, icon: 'assets/images/delete.webp', onTap: onDelete },
    onPin && { label: texts.pin, icon: 'assets/images/comment_action_pin.webp', onTap: onPin },
    onUnpin && { label: texts.unpin, icon: 'assets/images/comment_action_unpin.webp', onTap: onUnpin },
    isLiked
      ? { label: texts.unlike, icon: 'assets/images/heart_bold.webp', onTap: onLike }
      : { label: texts.like, icon: 'assets/images/heart.webp', onTap: onLike },
    onShare && { label: texts.share, icon: 'assets/images/share.webp', onTap: onShare },
  ];
  return (
    <View style={styles.sheet}>
      <SheetText title={texts.commentActions} />
      {children}
      <View style={styles.divider} />
      <View style={styles.actions}>
        <SheetActionBar actions={actions.filter((action) => !!action)} />
      </View>
      <OmbrelTextButton title={texts.cancel} onTap={onCancel} />
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: { padding: 20, gap: 16 },
  actions: { marginHorizontal: -16, marginVertical: -8 },
  divider: { height: 1, backgroundColor: colors.grey[500], opacity: 0.4 },
});
