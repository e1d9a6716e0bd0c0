import { backend } from '../../../../../tools/testBackend';
import type { ReactElement } from 'react';
import { expect, test, vi } from 'vitest';
import { addReport, reportsOf } from '../../../../../backend/src/features/reports/storedReports.ts';
import { addPosts, postId, text } from '../../../../../backend/src/sample/posts.ts';
import { openPage, frontPageKey } from '../../../../core/navigation/navigation';
import { overlays } from '../../../../core/overlays/overlays';
import { firstPage } from '../../../../core/paging';
import { delay } from '../../../../core/delay';
import { AuthTokenStore } from '../../../../core/session/AuthTokenStore';
import { locate } from '../../../../dependency_injection/locator';
import { loadCircle } from '../../../circles/domain/loadCircles';
import { getCircleReports } from '../../domain/reviewReports';
import { ReviewPresenter } from './ReviewPresenter';

vi.mock('../../../../core/navigation/navigation', { spy: true });

const { controls, data } = backend;

test('a ban that succeeds after its dialog was dismissed does not resolve the report during a removal', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  await locate(AuthTokenStore).saveAuthTokens(controls.signIn('ann'));
  const circle = controls.circle('street food');
  await loadCircle(circle.id);
  addPosts(data, [{ shortId: 'hottubs001', author: 'ben', minutesAgo: 1, content: text('hot tubs') }]);
  addReport(data, {
    ...{ circleId: circle.id, reporterId: controls.person('ben').id, reason: 'SPAM' },
    ...{ entity: 'POST', entityId: postId('hottubs001'), description: 'off topic' },
  });
  const reports = await getCircleReports(circle.id, 'UNRESOLVED', firstPage());
  const report = 'value' in reports && reports.value.items[0];
  if (!report) throw new Error('no report');
  const closePage = vi.fn();
  const presenter = new ReviewPresenter(report, closePage);

  const heldRequest = controls.planResponse('banUserInCircle', { hold: true });
  const ban = presenter.runAction('ban');
  const { props } = overlays.sheets.value[0]!.content as ReactElement<{
    primary: { onTap: () => Promise<unknown> };
    secondary: { onTap: () => void };
  }>;
  void props.primary.onTap();
  await heldRequest.arrived;
  props.secondary.onTap();
  overlays.sheets.value[0]!.onRemoved();
  const reason = Promise.withResolvers<true | undefined>();
  vi.mocked(openPage).mockImplementation(() => {
    vi.mocked(frontPageKey).mockReturnValue('reason');
    return reason.promise;
  });
  const removal = presenter.runAction('remove');
  heldRequest.release();
  await Promise.race([ban, delay(300)]);
  expect(reportsOf(data)[0]!.resolution, 'the moderator is still writing the reason').toBeUndefined();
  expect(closePage).not.toHaveBeenCalled();
  reason.resolve(true);
  await removal;
  expect(controls.requests.of('resolveReport').map(({ variables }) => variables.fullFill)).toEqual([true]);
});
