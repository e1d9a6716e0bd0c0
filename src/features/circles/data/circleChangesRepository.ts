import { OperationFailure } from '../../../core/failure';
import { extractGraphQLErrorCode, type GraphQLFailure } from '../../../core/graphql/GraphQLFailure';
import { Upload } from '../../../core/graphql/prepareVariables';
import { runGraphQLRequest } from '../../../core/graphql/runGraphQL';
import { readObject } from '../../../core/json';
import { mapFailure } from '../../../core/result';
import { circleFields, parseCircle, type Circle } from '../domain/circle';
import type { CircleChanges } from '../domain/circleChanges';

/** All that the circle says goes along: a back end may want the same as of a new one, or take what is left out for empty. */
export const updateCircle = (circle: Circle, changes: CircleChanges) =>
  mapFailure(
    runGraphQLRequest(
      `mutation updateCircle($circleId: ID!, $circleInput: CirclesInput!) {
        updateCircle(updateCircleInput: { circleId: $circleId, payload: $circleInput }) { ${circleFields} }
      }`,
      (data) => parseCircle(readObject(data, 'updateCircle')),
      {
        circleId: circle.id,
        circleInput: circleInputOf({ ...wordsOf(circle), options: {}, ...changes }, circle.options),
      },
    ),
    refusalOf('UpdateCircleFailure', changes),
  );

/** Those that it has. Its pictures stay as long as no other is chosen. */
const wordsOf = ({ kind, givenName: name, description, rulesText, visibility }: Circle): CircleChanges =>
  Object.fromEntries(
    Object.entries({ kind, name, description, rulesText, visibility }).filter(([, words]) => words !== ''),
  );

/**
 * What is left out isn't sent, but for options: those that stay as they are go along with the others, since a back end may
 * take the list as the circle's own. There is no place for a language yet.
 */
export const circleInputOf = (changes: CircleChanges, known: Circle['options']) => {
  const { name, description, rulesText, image, visibility, kind, picture, cover, group, options } = changes;
  return {
    ...{ name, description, rulesText, image, visibility, kind },
    groupId: group?.id,
    imageFile: picture && new Upload(picture),
    coverImageFile: cover && new Upload(cover),
    options:
      options && known.map((option) => optionOf({ ...option, value: options[option.name] ?? option.value })),
  };
};

const optionOf = ({ description, ...option }: Circle['options'][number]) =>
  description ? { ...option, description } : option;

const types = { AlreadyExists: 'circleNameTaken', InvalidArgument: 'circleNameTooLong' } as const;

/** What the back end refuses of a new name, people can mend. */
export const refusalOf =
  <Name extends string>(name: Name, changes: CircleChanges) =>
  (cause: GraphQLFailure) => {
    const code = extractGraphQLErrorCode(cause);
    const isAboutName =
      changes.name !== undefined && (code === 'AlreadyExists' || code === 'InvalidArgument');
    const type = isAboutName ? types[code] : 'unknown';
    return new OperationFailure<Name, (typeof types)[keyof typeof types]>(name, type, cause);
  };
