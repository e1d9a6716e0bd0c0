import { StyleSheet, View } from 'react-native';
import type { SheetChoice } from 'ombrel_ui_components/src/sheets/ChoiceSheet';
import { SheetActionBar } from 'ombrel_ui_components/src/sheets/SheetActionBar';
import { OmbrelLoader } from 'ombrel_ui_components/src/signs/OmbrelLoader';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import type { Id } from '../../../../core/paging';
import { usePresenter } from '../../../../core/state/usePresenter';
import { useStrings } from '../../../../localization/strings';
import type { Strings } from '../../../../localization/textTable';
import { followStatusOf, type FollowStatus } from '../../../profiles/domain/followableUser';
import { useFollowableUser } from '../../../profiles/domain/PeopleStore';
import { useChat } from '../../domain/ChatStore';
import { findPartner } from '../../domain/findPartner';
import { ChatUserRow } from '../people/ChatUserRow';
import { ChatSheetFrame } from './ChatSheetFrame';
import { DirectChatPresenter } from './DirectChatPresenter';
import { muteChoice } from './muteChoice';

/** The settings sheet of a direct chat. */
export function DirectChatSheet({ chatId, onClose }: { chatId: Id; onClose: () => void }) {
  const chat = useChat(chatId);
  const partner = chat && findPartner(chat);
  const [{ isLoading }, presenter] = usePresenter(DirectChatPresenter, chatId, partner?.id ?? '');
  const person = useFollowableUser(partner?.id ?? '');
  const texts = useStrings();
  return (
    <ChatSheetFrame onClose={onClose}>
      {partner && <ChatUserRow user={partner} onTap={presenter.openProfile} />}
      <View style={styles.divider} />
      {isLoading && !person ? (
        <View style={styles.loading}>
          <OmbrelLoader />
        </View>
      ) : (
        <SheetActionBar
          actions={[
            {
              label: texts.reportAction,
              icon: 'assets/images/info_outlined.webp',
              onTap: () => void presenter.report(),
            },
            ...(person ? [{ ...personChoice(texts)[followStatusOf(person)], onTap: presenter.act }] : []),
            muteChoice(chat?.isMuted ?? false, texts, presenter.toggleMute),
          ]}
        />
      )}
    </ChatSheetFrame>
  );
}

/** If both users follow each other, the glitter bomb replaces following. */
const personChoice = (texts: Strings): Record<FollowStatus, Omit<SheetChoice, 'onTap'>> => ({
  follow: { label: texts.followAction, icon: 'assets/images/follow.webp' },
  following: { label: texts.unfollowAction, icon: 'assets/images/unfollow.webp' },
  glitterbomb: { label: texts.glitterbombLabel, icon: 'assets/images/glitter_outline.webp' },
  blocked: { label: texts.unblock, icon: 'assets/images/follow.webp' },
});

const styles = StyleSheet.create({
  divider: { height: 1, marginHorizontal: 16, backgroundColor: colors.grey[400] },
  // As high as the actions that replace the loader.
  loading: { height: 83, alignItems: 'center', justifyContent: 'center' },
});
