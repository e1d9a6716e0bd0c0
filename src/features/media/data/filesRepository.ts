import { failureOf } from '../../../core/failure';
import { runGraphQLRequest } from '../../../core/graphql/runGraphQL';
import { readObject, readText } from '../../../core/json';
import { mapFailure } from '../../../core/result';

/** What an uploaded file will be used for. */
export type FilePurpose = 'ProfileImages' | 'CommentAttachments';

export const createFileFailure = failureOf('CreateFileFailure');

/** Makes room for one upload, at an address that works once. */
export const createFile = (purpose: FilePurpose) =>
  mapFailure(
    runGraphQLRequest(
      `mutation createFile($purpose: FilePurpose!) {
        createFile(in: { filename: "", purpose: $purpose }) { id uploadURL }
      }`,
      (data) => {
        const file = readObject(data, 'createFile');
        const [id, uploadUrl] = [readText(file, 'id'), readText(file, 'uploadURL')];
        if (!id || !uploadUrl) throw new Error('no room for the file');
        return { id, uploadUrl };
      },
      { purpose },
    ),
    createFileFailure,
  );
