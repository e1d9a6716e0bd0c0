import { OmbrelButton } from 'ombrel_ui_components/src/buttons/OmbrelButton';
import { SheetText } from 'ombrel_ui_components/src/sheets/SheetText';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import type { Id } from '../../../../../core/paging';
import { usePresenter } from '../../../../../core/state/usePresenter';
import { useStrings } from '../../../../../localization/strings';
import { ContactsSheet } from '../../../../profiles/ui/shared/ContactsSheet';
import { PostCreatedPresenter } from './PostCreatedPresenter';

/** Confirms that a post was published, and offers to share its link or send it to contacts. */
export default function PostCreatedSheet({ postId, onClose }: { postId: Id; onClose: () => void }) {
  const [, presenter] = usePresenter(PostCreatedPresenter, postId);
  const texts = useStrings();
  return (
    <ContactsSheet contacts={presenter.contacts} onClose={onClose}>
      <SheetText title={texts.successfullyPosted} text={texts.shareWithFriends} />
      <OmbrelButton
        title={texts.shareCapitalised}
        leadingIcon="assets/images/share_icon.webp"
        contentColor="#FFFFFF"
        wide
        onTap={presenter.share}
      />
      <OmbrelText variant="medium16" role="heading">
        {texts.sendToFriends}
      </OmbrelText>
    </ContactsSheet>
  );
}
