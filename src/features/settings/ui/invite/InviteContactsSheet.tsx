import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { SectionHeader } from 'ombrel_ui_components/src/rows/SectionHeader';
import { ShareTargetsRow } from 'ombrel_ui_components/src/buttons/ShareTargetsRow';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { usePresenter } from '../../../../core/state/usePresenter';
import { useStore } from '../../../../core/state/useStore';
import { useStrings } from '../../../../localization/strings';
import { ContactsSheet } from '../../../profiles/ui/shared/ContactsSheet';
import { InviteContactsPresenter } from './InviteContactsPresenter';
import { ProfileLinkCard } from './ProfileLinkCard';

/** Invites friends with a link to the user's profile, or with a text message. */
export function InviteContactsSheet({ shareLink, onClose }: { shareLink: string; onClose: () => void }) {
  const [{ isCopied }, presenter] = usePresenter(InviteContactsPresenter, shareLink);
  const { invitedIds } = useStore(presenter.contacts.state);
  const { list } = useStore(presenter.contacts.list.state);
  // A search may hide some of the invited contacts.
  const invited = list.items.filter(({ id }) => invitedIds.includes(id));
  const { inviteYourContacts, invite } = useStrings();
  return (
    <ContactsSheet contacts={presenter.contacts} actionLabel={invite} onClose={onClose}>
      <ProfileLinkCard link={shareLink} isCopied={isCopied} onCopy={() => void presenter.copy()} />
      <ShareTargetsRow onShare={presenter.share} />
      <SectionHeader
        title={inviteYourContacts}
        badge={
          <OmbrelText variant="regular16" color={colors.blueGrey[600]}>
            {`${invited.length}/${list.items.length}`}
          </OmbrelText>
        }
        style={{ paddingHorizontal: 0 }}
      />
    </ContactsSheet>
  );
}
