import { ScrollView, StyleSheet, View } from 'react-native';
import type { ImageName } from 'ombrel_ui_components/src/assets/images';
import { growingField } from 'ombrel_ui_components/src/inputs/growingField';
import { OmbrelSearchField } from 'ombrel_ui_components/src/inputs/OmbrelSearchField';
import { OmbrelTextField } from 'ombrel_ui_components/src/inputs/OmbrelTextField';
import { DeferredRender } from 'ombrel_ui_components/src/layout/DeferredRender';
import { SheetAwareScrollView } from 'ombrel_ui_components/src/layout/SheetAwareScrollView';
import { ShareActionTile } from 'ombrel_ui_components/src/sheets/ShareActionTile';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { UserStore } from '../../../../core/session/UserStore';
import { usePresenter } from '../../../../core/state/usePresenter';
import { useStore } from '../../../../core/state/useStore';
import { locate } from '../../../../dependency_injection/locator';
import { useStrings } from '../../../../localization/strings';
import type { Post } from '../../domain/post';
import { shareTargets, type ShareTarget } from '../../domain/sharePostLink';
import { PostRecipients } from './PostRecipients';
import { PostShareSheetPresenter } from './PostShareSheetPresenter';

/** Sends a post to chats and contacts, shares its link with other apps, or reports it. */
export default function PostShareSheet({ post, onReport }: { post: Post; onReport: () => void }) {
  const [{ message, search, sentTo, isCopied }, presenter] = usePresenter(PostShareSheetPresenter, post);
  const { user } = useStore(locate(UserStore));
  const isSearchingChats = useStore(presenter.chats.isSearching);
  const isSearchingContacts = useStore(presenter.contacts.list.isSearching);
  const texts = useStrings();
  const labels: Record<ShareTarget, string> = {
    copy_link: isCopied ? texts.copiedCapitalized : texts.copyLinkAction,
    sms: texts.shareTargetSms,
    snapchat: texts.shareTargetSnapchat,
    instagram: texts.shareTargetInstagram,
    stories: texts.shareTargetStories,
    telegram: texts.shareTargetTelegram,
    messenger: texts.shareTargetMessenger,
  };
  return (
    <SheetAwareScrollView
      style={styles.sheet}
      contentContainerStyle={styles.content}
      keyboardShouldPersistTaps="handled"
    >
      <View style={styles.padded}>
        <OmbrelTextField
          hint={texts.writeAMessage}
          value={message}
          onChanged={presenter.setMessage}
          maxLines={4}
          textStyle={growingField}
          fillColor={colors.blueGrey[200]}
        />
        <OmbrelText variant="medium18" role="heading">
          {texts.sendTo}
        </OmbrelText>
        <OmbrelSearchField
          hint={texts.searchFriendsAndContactsHint}
          value={search}
          onChanged={presenter.search}
          isSearching={isSearchingChats || isSearchingContacts}
        />
      </View>
      <PostRecipients presenter={presenter} isSearching={search !== ''} sentTo={sentTo} />
      <OmbrelText variant="medium18" role="heading" style={styles.heading}>
        {texts.shareTo}
      </OmbrelText>
      <DeferredRender height={tileHeight}>
        <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.targets}>
          {shareTargets.map((target) => (
            <ShareActionTile
              key={target}
              label={labels[target]}
              icon={icons[target]}
              onTap={() => void presenter.sharePostToApp(target)}
            />
          ))}
        </ScrollView>
      </DeferredRender>
      {post.author.id !== user.id && (
        <View style={styles.report}>
          <DeferredRender height={tileHeight}>
            <ShareActionTile
              label={texts.reportAction}
              icon="assets/images/share_action_report.webp"
              onTap={onReport}
            />
          </DeferredRender>
        </View>
      )}
    </SheetAwareScrollView>
  );
}

/** The height of a tile. Tiles render a moment later, because the sheet slides in and shows its top part first. */
const tileHeight = 71;

const icons: Record<ShareTarget, ImageName> = {
  copy_link: 'assets/images/share_copy_link.webp',
  sms: 'assets/images/share_sms.webp',
  snapchat: 'assets/images/share_snapchat.webp',
  instagram: 'assets/images/share_instagram.webp',
  stories: 'assets/images/share_stories.webp',
  telegram: 'assets/images/share_telegram.webp',
  messenger: 'assets/images/share_messenger.webp',
};

const styles = StyleSheet.create({
  sheet: { flexGrow: 0, flexShrink: 1 },
  content: { paddingTop: 16, paddingBottom: 32 },
  padded: { paddingHorizontal: 24, gap: 8 },
  heading: { paddingHorizontal: 24, paddingTop: 16, paddingBottom: 8 },
  targets: { paddingHorizontal: 24, gap: 16 },
  report: {
    alignItems: 'flex-start',
    marginTop: 10,
    marginHorizontal: 24,
    paddingTop: 10,
    borderTopWidth: 1,
    borderColor: colors.blueGrey[200],
  },
});
