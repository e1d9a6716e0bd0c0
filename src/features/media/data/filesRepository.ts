import { failureOf } from '../../../core/failure';
import { runGraphQLRequest } from '../../../core/graphql/runGraphQL';
import { readObject, readText } from '../../../core/json';
import { mapFailure } from '../../../core/result';

export type FilePurpose = 'ProfileImages' | 'CommentAttachments';

export const createFileFailure = failureOf('CreateFileFailure');

/** Prepares one upload. Returns the file's id and a single-use URL. */
export const createFile = (purpose: FilePurpose) =>
  mapFailure(
    runGraphQLRequest(
      `mutation createFile($purpose: FilePurpose!) {
        createFile(in: { filename: "", purpose: $purpose }) { id uploadURL }
      }`,
      (data) => {
        const file = readObject(data, 'createFile');
        const [id, uploadUrl] = [readText(file, 'id'), readText(file, 'uploadURL')];
        if (!id || !uploadUrl) throw new Error('the response has no id or upload URL');
        return { id, uploadUrl };
      },
      { purpose },
    ),
    createFileFailure,
  );
