import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { OmbrelButton } from 'ombrel_ui_components/src/buttons/OmbrelButton';
import { OmbrelTextButton } from 'ombrel_ui_components/src/buttons/OmbrelTextButton';
import { OmbrelSearchField } from 'ombrel_ui_components/src/inputs/OmbrelSearchField';
import { CenteredMessage } from 'ombrel_ui_components/src/notices/CenteredMessage';
import { ContactAccessPrompt } from 'ombrel_ui_components/src/notices/ContactAccessPrompt';
import { ContactInviteList } from 'ombrel_ui_components/src/people/ContactInviteList';
import { SheetBody } from 'ombrel_ui_components/src/sheets/SheetBody';
import { SheetText } from 'ombrel_ui_components/src/sheets/SheetText';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { isAllowed } from '../../../../../core/device/runtimePermission';
import { mapItems, type Id } from '../../../../../core/paging';
import { usePresenter } from '../../../../../core/state/usePresenter';
import { useStore } from '../../../../../core/state/useStore';
import { useStrings } from '../../../../../localization/strings';
import { asInvite } from '../../share/PostContacts';
import { PostCreatedPresenter } from './PostCreatedPresenter';

/** A post is out: its link goes to whoever one likes, and the post to one's contacts. */
export default function PostCreatedSheet({ postId, onClose }: { postId: Id; onClose: () => void }) {
  const [{ search }, presenter] = usePresenter(PostCreatedPresenter, postId);
  const { access, toldIds } = useStore(presenter.contacts.state);
  const { list } = useStore(presenter.contacts.list.state);
  const texts = useStrings();
  const { height } = useWindowDimensions();
  const contacts = mapItems(list, (contact) => asInvite(contact, toldIds));
  const showsContacts = isAllowed(access);
  const share = (
    <>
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
    </>
  );
  return (
    <View style={[styles.sheet, showsContacts && { height: height * 0.9 }]}>
      {showsContacts ? (
        <View style={styles.list}>
          <ContactInviteList
            contacts={contacts}
            onInvite={(contact) => void presenter.contacts.tell(contact)}
            onLoadMore={presenter.contacts.list.loadNextPage}
            empty={<CenteredMessage text={texts.nothingToShow} />}
            // On a low screen all of it has to scroll.
            header={
              <View style={styles.head}>
                {share}
                <OmbrelSearchField
                  hint={texts.searchFriendsAndContactsHint}
                  value={search}
                  onChanged={presenter.search}
                />
              </View>
            }
          />
        </View>
      ) : (
        <SheetBody gap={16}>
          {share}
          {access !== 'unknown' && (
            <ContactAccessPrompt
              onTap={() => void presenter.contacts.allow()}
              showHint={access === 'permanentlyDenied'}
            />
          )}
        </SheetBody>
      )}
      <OmbrelTextButton title={texts.closeAction} onTap={onClose} />
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: { flexShrink: 1, gap: 8, paddingTop: 20, paddingHorizontal: 24, paddingBottom: 8 },
  list: { flex: 1 },
  head: { gap: 16, paddingTop: 4, paddingBottom: 16 },
});
