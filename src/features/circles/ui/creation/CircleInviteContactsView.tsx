import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { OmbrelImageOrEmojiAvatar } from 'ombrel_ui_components/src/avatars/OmbrelImageOrEmojiAvatar';
import { BottomActionButton } from 'ombrel_ui_components/src/buttons/BottomActionButton';
import { ShareTargetsRow } from 'ombrel_ui_components/src/buttons/ShareTargetsRow';
import { AboveKeyboard } from 'ombrel_ui_components/src/layout/AboveKeyboard';
import { readingColumn } from 'ombrel_ui_components/src/layout/readingColumn';
import { circleAvatarProps } from 'ombrel_ui_components/src/posts/postShapes';
import { SheetText } from 'ombrel_ui_components/src/sheets/SheetText';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { isAllowed } from '../../../../core/device/runtimePermission';
import { shareOrCopy } from '../../../../core/overlays/shareOrCopy';
import type { Id } from '../../../../core/paging';
import { usePresenter } from '../../../../core/state/usePresenter';
import { useStore } from '../../../../core/state/useStore';
import { useStrings } from '../../../../localization/strings';
import { ContactsToInvite } from '../../../profiles/ui/shared/ContactsToInvite';
import { useCircle } from '../../domain/CircleStore';
import { CircleInvitePresenter } from './CircleInvitePresenter';

/** Invites others to a new circle: with its link, and with messages to the user's contacts. */
export function CircleInviteContactsView({ circleId, onFinish }: { circleId: Id; onFinish: () => void }) {
  const [, presenter] = usePresenter(CircleInvitePresenter, circleId);
  const { access } = useStore(presenter.contacts.state);
  const circle = useCircle(circleId);
  const texts = useStrings();
  const { top } = useSafeAreaInsets();
  // A phone in landscape mode has no room for the circle's picture.
  const showsAvatar = useWindowDimensions().height > 500 && !isAllowed(access);
  return (
    <AboveKeyboard style={[styles.page, { paddingTop: top + 24 }]}>
      {showsAvatar && circle && (
        <View style={styles.avatar}>
          <OmbrelImageOrEmojiAvatar
            {...circleAvatarProps(circle)}
            size={120}
            emojiSize={64}
            backgroundColor={colors.grey[100]}
          />
        </View>
      )}
      <View style={[styles.panel, isAllowed(access) && styles.fillsHeight]}>
        <ContactsToInvite contacts={presenter.contacts}>
          <SheetText title={texts.congrats} text={texts.newCircleCreated} />
          <ShareTargetsRow onShare={() => void shareOrCopy(circle?.shareLink ?? '')} />
          <OmbrelText variant="medium16" role="heading">
            {texts.inviteYourContacts}
          </OmbrelText>
        </ContactsToInvite>
      </View>
      <View style={styles.footer}>
        <BottomActionButton title={texts.awesome} onTap={onFinish} />
      </View>
    </AboveKeyboard>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'flex-end', backgroundColor: colors.blue[200] },
  avatar: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  panel: {
    ...readingColumn,
    flexShrink: 1,
    paddingTop: 24,
    paddingHorizontal: 16,
    paddingBottom: 8,
    borderTopLeftRadius: 24,
    borderTopRightRadius: 24,
    backgroundColor: colors.grey[100],
  },
  fillsHeight: { flex: 1 },
  footer: { ...readingColumn, backgroundColor: colors.grey[100] },
});
