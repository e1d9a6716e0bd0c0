import type { Id } from '../../../../core/paging';
import { usePresenter } from '../../../../core/state/usePresenter';
import { useStrings } from '../../../../localization/strings';
import { InviteToCirclePresenter } from './InviteToCirclePresenter';
import { PickPeoplePage } from './PickPeoplePage';

export default function InviteToCirclePage({ circleId }: { circleId: Id }) {
  const [{ invitedIds }, presenter] = usePresenter(InviteToCirclePresenter, circleId);
  const { inviteUsers, invite, invitedState } = useStrings();
  return (
    <PickPeoplePage
      title={inviteUsers}
      people={presenter.people}
      actionLabel={invite}
      onAction={presenter.invite}
      doneIds={invitedIds}
      doneLabel={invitedState}
    />
  );
}
