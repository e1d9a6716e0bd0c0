import { ScrolledPage } from 'ombrel_ui_components/src/layout/ScrolledPage';
import { OmbrelSettingsRow } from 'ombrel_ui_components/src/rows/OmbrelSettingsRow';
import { OmbrelCountBadge } from 'ombrel_ui_components/src/signs/OmbrelCountBadge';
import { usePageFocusEffect } from 'ombrel_ui_components/src/visibility/usePageFocusEffect';
import type { Id } from '../../../../core/paging';
import { usePresenter } from '../../../../core/state/usePresenter';
import { useStrings } from '../../../../localization/strings';
import { useCircle } from '../../domain/CircleStore';
import { circleSettingsEntries } from './circleSettingsEntries';
import { NotificationCooldownLabel } from './NotificationCooldownLabel';
import { CircleSettingsPresenter } from './CircleSettingsPresenter';

/** The settings of a circle. Entries without permission are dimmed, and explain why when tapped. */
export default function CircleSettingsPage({ circleId }: { circleId: Id }) {
  const [{ notifiedAt }, presenter] = usePresenter(CircleSettingsPresenter, circleId);
  const circle = useCircle(circleId);
  const texts = useStrings();
  usePageFocusEffect(presenter.onPageFocus);
  return (
    <ScrolledPage title={texts.circleSettingsTitle}>
      {circle &&
        circleSettingsEntries(circle, texts).map((entry) => {
          const { title, emoji, icon, count = 0, isAllowed, sendsNotification } = entry;
          return (
            <OmbrelSettingsRow
              key={title}
              title={title}
              emoji={emoji}
              icon={icon}
              trailing={
                sendsNotification ? (
                  <NotificationCooldownLabel notifiedAt={notifiedAt} />
                ) : (
                  count > 0 && <OmbrelCountBadge count={count} />
                )
              }
              isDimmed={!isAllowed}
              onTap={() => void presenter.open(entry)}
            />
          );
        })}
    </ScrolledPage>
  );
}
