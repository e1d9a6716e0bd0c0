import { useClosePage } from '../../../../core/navigation/navigation';
import type { Id } from '../../../../core/paging';
import { usePresenter } from '../../../../core/state/usePresenter';
import { useStrings } from '../../../../localization/strings';
import { BanUserPresenter } from './BanUserPresenter';
import { PickPeoplePage } from './PickPeoplePage';

/** Searches for a user to ban. Non-members can be banned too. */
export default function BanUserPage({ circleId }: { circleId: Id }) {
  const [, presenter] = usePresenter(BanUserPresenter, circleId, useClosePage());
  const { banUser, ban } = useStrings();
  return (
    <PickPeoplePage
      title={banUser}
      people={presenter.people}
      actionLabel={ban}
      isDestructive
      onAction={presenter.ban}
    />
  );
}
