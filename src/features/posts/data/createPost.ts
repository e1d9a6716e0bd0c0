import { OperationFailure } from '../../../core/failure';
import { GraphQLFailure } from '../../../core/graphql/GraphQLFailure';
import { Upload } from '../../../core/graphql/prepareVariables';
import { runGraphQLRequest } from '../../../core/graphql/runGraphQL';
import { readObject } from '../../../core/json';
import { mapFailure } from '../../../core/result';
import { maxMediaMebibytes, type ComposedPost, type ComposedPostContent } from '../domain/composedPost';
import { parsePost, postFields } from '../domain/parsePost';

export const createPost = (
  { requestId, circleId, content }: ComposedPost,
  onProgress: (percent: number) => void,
) =>
  mapFailure(
    runGraphQLRequest(
      `mutation createPost($data: CreatePostInput!) { createPost(data: $data) { ${postFields} } }`,
      (data) => parsePost(readObject(data, 'createPost')),
      {
        data: {
          type: content.type,
          title: '',
          ...(circleId && { circleId }),
          ...noContent,
          [`${content.type.toLowerCase()}Content`]: inputOf(content),
          soundId: '',
        },
      },
      { requestId, onProgress },
    ),
    (cause) =>
      new OperationFailure<'CreatePostFailure', 'fileTooBig'>(
        'CreatePostFailure',
        isFileTooBig(cause) ? 'fileTooBig' : 'unknown',
        cause,
      ),
  );

/** For the pictures of a poll, `cause` is an array with the failure of each rejected file. */
const isFileTooBig = (failure: GraphQLFailure) =>
  [failure, failure.cause]
    .flat()
    .some((each) => each instanceof GraphQLFailure && each.type === 'fileSizeTooBig');

const noContent = {
  videoContent: null,
  textContent: null,
  imageContent: null,
  linkContent: null,
  pollContent: null,
};

function inputOf(content: ComposedPostContent) {
  switch (content.type) {
    case 'TEXT':
      return { text: content.text.trim(), more: '', color: content.color };
    case 'IMAGE':
      return { imageFile: new Upload(content.file, maxMediaMebibytes), text: content.text.trim() };
    case 'VIDEO':
      return { videoFile: new Upload(content.file, maxMediaMebibytes), text: content.text };
    case 'LINK':
      return { url: content.url };
    case 'POLL':
      return {
        question: content.question.trim(),
        answers: content.answers.map((image) => ({ answerType: 'IMAGE', imageContent: new Upload(image) })),
      };
  }
}
