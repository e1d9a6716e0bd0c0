import { failureOf } from '../../../core/failure';
import { runGraphQLQuery } from '../../../core/graphql/runGraphQL';
import { runVoidMutation } from '../../../core/graphql/runVoidMutation';
import { asObject, parseJson, readText, readTexts } from '../../../core/json';
import { mapFailure } from '../../../core/result';

/** Reasons for deleting an account, from a JSON text in the back end. */
export const getDeleteAccountReasons = () =>
  mapFailure(
    runGraphQLQuery(
      'query documentGet($key: String!) { documentGet(key: $key) }',
      (data) => readTexts(asObject(parseJson(readText(data, 'documentGet'))), 'reasons'),
      { key: 'delete_reasons_en' },
    ),
    failureOf('GetDeleteAccountReasonsFailure'),
  );

/** The app doesn't ask for a reason. */
export const deleteAccountRequest = () =>
  runVoidMutation(
    'DeleteAccountRequestFailure',
    'mutation deleteAccountRequest($reason: String!) { deleteAccountRequest(reason: $reason) { success } }',
    { reason: '' },
  );
