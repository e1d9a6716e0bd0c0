/*
 * Checks the two ways to report content: to a circle's moderators and to the operators. The first
 * test sends good and bad reports as ben and then compares the count that ann and ben see. The
 * second changes one thing at a time in a report that was accepted, and finally reads the stored
 * reports. Both rely on the sample posts and on the chat between ann and ben.
 */
import { expect, test } from 'vitest';
import { postId } from '../../sample/posts.ts';
import { outcomeOf } from '../../testing/sendRequest.ts';
import { backendStarter } from '../../testing/backendStarter.ts';
import { somePosts } from '../posts/sample/somePosts.ts';
import { reportsOf } from './storedReports.ts';

const start = backendStarter();

const reportToCircle =
  'mutation ($reportInput: ReportInput!) { report(reportInput: $reportInput) { success } }';
const reportToOperators = 'mutation ($info: CreateReportInput!) { createReport(info: $info) { success } }';

test('only moderators see the number of reports in their circle', async () => {
  const backend = await start({ scenario: somePosts });
  const { controls, data } = backend;
  const circle = controls.circle('street food');
  const report = (entity: string, anyId: string, circleId = circle.id) => {
    const content = { anyId, circleId, reportType: entity };
    return outcomeOf(
      controls.runAs('ben', reportToCircle, { reportInput: { ...content, reason: 'SPAM', comment: '' } }),
    );
  };
  // A real message, but from a direct chat, so the report that claims it for the circle is refused
  // below.
  const directMessageId = controls.chat('ann', 'ben').messages[0]!.id;
  expect(await report('POST', postId('photo00001'))).toBe('done');
  expect(await report('COMMENT', data.posts.getByShortId('text000001')!.comments[0]!.id)).toBe('done');
  expect(await report('MESSAGE', await controls.sendMessage('ann', circle.chatId, 'hi'))).toBe('done');
  expect(await report('MESSAGE', directMessageId)).toBe('InvalidArgument');
  // This post exists and is refused because of where it belongs; the next id matches nothing,
  // which gives a different outcome.
  expect(await report('POST', postId('profile001'), '')).toBe('InvalidArgument');
  expect(await report('POST', 'nothing')).toBe('NotFound');
  const getReportsCount = async (username: string) => {
    const query = `{ getCircleById(getCircleByIdInput: { circleId: "${circle.id}" }) { reportsCount } }`;
    return (await controls.runAs<{ getCircleById: object }>(username, query)).getCircleById;
  };
  // Of the six attempts, the three accepted ones count. The person who sent them is no moderator
  // and gets 0, not an error.
  expect(await getReportsCount('ann')).toEqual({ reportsCount: 3 });
  expect(await getReportsCount('ben')).toEqual({ reportsCount: 0 });
});

test('a report to the operators needs one of their reasons, and content that the reporter can see', async () => {
  const { controls, data } = await start({ scenario: somePosts });
  const { id } = controls.chat('ann', 'ben').messages[0]!;
  const { reportReasons } = await controls.runAs<{ reportReasons: { reason: string }[] }>(
    'ann',
    '{ reportReasons(entity: MESSAGE) { id reason } }',
  );
  // Taken from the list on offer, so the test does not depend on the wording of a reason.
  const reason = reportReasons[0]!.reason;
  // The changes are spread last and so replace the defaults; an empty object sends the report as
  // it stands.
  const report = (changes: object) =>
    outcomeOf(
      controls.runAs('ann', reportToOperators, {
        info: { entityID: id, entity: 'MESSAGE', reason, description: 'why', ...changes },
      }),
    );
  expect(await report({})).toBe('done');
  expect(await report({ reason: 'I feel like it' })).toBe('InvalidArgument');
  // Takes ann out of the chat, so the report that was accepted before now fails only because the
  // message is out of reach.
  controls.chat('ann', 'ben').participants.delete(controls.person('ann').id);
  expect(await report({})).toBe('PermissionDenied');
  // The expected array must match in length as well, so this also shows that neither refused
  // report was stored.
  expect(reportsOf(data)).toMatchObject([{ entityId: id, circleId: '', reason, description: 'why' }]);
});
