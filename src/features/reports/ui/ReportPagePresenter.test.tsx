// @vitest-environment jsdom
import { backend } from '../../../../tools/testBackend';
import { expect, test, vi } from 'vitest';
import { reportsOf } from '../../../../backend/src/features/reports/storedReports.ts';
import { AuthTokenStore } from '../../../core/session/AuthTokenStore';
import { locate } from '../../../dependency_injection/locator';
import { ReportDraft } from '../domain/ReportDraft';
import { ReportPagePresenter } from './ReportPagePresenter';

const { controls, data } = backend;

async function open(entityId: string) {
  const presenter = new ReportPagePresenter({ entityType: 'USER', entityId }, () => {});
  presenter.start();
  await vi.waitFor(() => expect(presenter.viewModel.selectedReason).toBeDefined());
  return presenter;
}

test.each([
  ['submitting it again creates no duplicate', undefined, ['rude']],
  ['a longer description is sent as another report', 'rude to everybody', ['rude', 'rude to everybody']],
])(
  'after the page is reopened while a report is in flight, %s',
  async (_, longerDescription, descriptions) => {
    await locate(AuthTokenStore).saveAuthTokens(controls.signIn('ann'));
    reportsOf(data).length = 0;
    const { id } = controls.person('ben');
    new ReportDraft(id).change({ reason: 'other', description: 'rude' });
    const firstPage = await open(id);
    const heldRequest = controls.planResponse('createReport', { hold: true });
    const submission = firstPage.submit();
    await heldRequest.arrived;
    firstPage.close();

    const secondPage = await open(id);
    if (longerDescription) secondPage.descriptionChanged(longerDescription);
    heldRequest.release();
    await submission;
    await secondPage.submit();
    expect(reportsOf(data).map(({ description }) => description)).toEqual(descriptions);
  },
);
