import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { OmbrelButton } from 'ombrel_ui_components/src/buttons/OmbrelButton';
import { OmbrelTextButton } from 'ombrel_ui_components/src/buttons/OmbrelTextButton';
import { SheetText } from 'ombrel_ui_components/src/sheets/SheetText';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { isAllowed } from '../../../../../core/device/runtimePermission';
import type { Id } from '../../../../../core/paging';
import { usePresenter } from '../../../../../core/state/usePresenter';
import { useStore } from '../../../../../core/state/useStore';
import { useStrings } from '../../../../../localization/strings';
import { ContactsToInvite } from '../../../../profiles/ui/shared/ContactsToInvite';
import { PostCreatedPresenter } from './PostCreatedPresenter';

/** A post is out: its link goes to whoever one likes, and the post to one's contacts. */
export default function PostCreatedSheet({ postId, onClose }: { postId: Id; onClose: () => void }) {
  const [, presenter] = usePresenter(PostCreatedPresenter, postId);
  const { access } = useStore(presenter.contacts.state);
  const texts = useStrings();
  const { height } = useWindowDimensions();
  return (
    <View style={[styles.sheet, isAllowed(access) && { height: height * 0.9 }]}>
      <ContactsToInvite contacts={presenter.contacts}>
        <SheetText title={texts.successfullyPosted} text={texts.shareWithFriends} />
        <OmbrelButton
          title={texts.shareCapitalised}
          leadingIcon="assets/images/share_icon.webp"
          contentColor="#FFFFFF"
          minWidth={Infinity}
          onTap={presenter.share}
        />
        <OmbrelText variant="medium16" role="heading">
          {texts.sendToFriends}
        </OmbrelText>
      </ContactsToInvite>
      <OmbrelTextButton title={texts.closeAction} onTap={onClose} />
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: { flexShrink: 1, gap: 8, paddingTop: 20, paddingHorizontal: 24, paddingBottom: 8 },
});
