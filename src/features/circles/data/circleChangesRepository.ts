import { OperationFailure } from '../../../core/failure';
import { extractGraphQLErrorCode, type GraphQLFailure } from '../../../core/graphql/GraphQLFailure';
import { Upload } from '../../../core/graphql/prepareVariables';
import { runGraphQLRequest } from '../../../core/graphql/runGraphQL';
import { readObject } from '../../../core/json';
import { mapFailure } from '../../../core/result';
import { circleFields, parseCircle, type Circle } from '../domain/circle';
import type { CircleChanges } from '../domain/circleChanges';

/** Also sends unchanged values: a back end may require the same fields as for a new circle, or clear missing ones. */
export const updateCircle = (circle: Circle, changes: CircleChanges) =>
  mapFailure(
    runGraphQLRequest(
      `mutation updateCircle($circleId: ID!, $circleInput: CirclesInput!) {
        updateCircle(updateCircleInput: { circleId: $circleId, payload: $circleInput }) { ${circleFields} }
      }`,
      (data) => parseCircle(readObject(data, 'updateCircle')),
      {
        circleId: circle.id,
        circleInput: circleInputOf({ ...currentValuesOf(circle), options: {}, ...changes }, circle.options),
      },
    ),
    circleFailureOf('UpdateCircleFailure', changes),
  );

/** The circle's current values, without empty ones. Pictures are left out: they stay unless new ones are sent. */
const currentValuesOf = ({
  kind,
  originalName: name,
  description,
  rulesText,
  visibility,
}: Circle): CircleChanges =>
  Object.fromEntries(
    Object.entries({ kind, name, description, rulesText, visibility }).filter(([, value]) => value !== ''),
  );

/**
 * Returns only the given changes. Exception: `options` contains all options, not only the changed ones, because a
 * back end may replace the whole list. The language is left out: the back end has no field for it yet.
 */
export const circleInputOf = (changes: CircleChanges, allOptions: Circle['options']) => {
  const { name, description, rulesText, image, visibility, kind, picture, cover, group, options } = changes;
  return {
    ...{ name, description, rulesText, image, visibility, kind },
    groupId: group?.id,
    imageFile: picture && new Upload(picture),
    coverImageFile: cover && new Upload(cover),
    options:
      options &&
      allOptions.map((option) =>
        omitEmptyDescription({ ...option, value: options[option.name] ?? option.value }),
      ),
  };
};

const omitEmptyDescription = ({ description, ...option }: Circle['options'][number]) =>
  description ? { ...option, description } : option;

const nameFailureTypes = { AlreadyExists: 'circleNameTaken', InvalidArgument: 'circleNameTooLong' } as const;

/** Converts a failure. A rejected name gets its own type, because the user can correct it. */
export const circleFailureOf =
  <Name extends string>(name: Name, changes: CircleChanges) =>
  (cause: GraphQLFailure) => {
    const code = extractGraphQLErrorCode(cause);
    const isAboutName =
      changes.name !== undefined && (code === 'AlreadyExists' || code === 'InvalidArgument');
    const type = isAboutName ? nameFailureTypes[code] : 'unknown';
    return new OperationFailure<Name, (typeof nameFailureTypes)[keyof typeof nameFailureTypes]>(
      name,
      type,
      cause,
    );
  };
