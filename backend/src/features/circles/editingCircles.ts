/*
 * Creates circles and changes their settings. Both mutations turn the input into storable values
 * with `readValues`, validate the name with `checkName`, and only then touch the stored circle. An
 * update first reduces the input to what really differs, because rights are checked against that
 * remainder. Options travel separately from the other values and are applied last through
 * `setOptions`.
 */
import { addCircle, addToCircle, type Circle, rightsIn } from '../../data/circles.ts';
import type { Data } from '../../data/data.ts';
import type { Resolvers } from '../../graphql/resolvers.ts';
import { requireFound, Refusal } from '../../refusal.ts';
import { storePicture } from '../files/files.ts';
import { circleGroups } from './circleGroups.ts';
import { describeOptions, type OptionInput, requiredRightFor, setOptions } from './options.ts';

/** Missing values stay unchanged. */
interface CircleInput {
  kind?: Circle['kind'] | null;
  name?: string | null;
  rulesText?: string | null;
  description?: string | null;
  groupId?: string | null;
  image?: string | null;
  imageFile?: unknown;
  visibility?: Circle['visibility'] | null;
  coverImageFile?: unknown;
  options?: OptionInput[] | null;
}

const maxNameLength = 50;

export const editingCircles: Resolvers = {
  queries: {
    // An empty set of disabled options describes a circle in which nothing is turned off.
    defaultCircleConfigOptions: () => ({ options: describeOptions(new Set()) }),
  },

  mutations: {
    async createCircle(
      { createCircleInput: { payload } }: { createCircleInput: { payload: CircleInput } },
      { data, viewer },
    ) {
      const { name, description, groupId, options = [] } = payload;
      // Text of only spaces counts as missing. The default for `options` covers undefined but not
      // null, hence the null handling further down.
      if (!name?.trim() || !description?.trim() || !groupId)
        throw new Refusal('InvalidArgument', 'a circle needs a name, a description and a group');
      // The result is discarded, so the call matters only if it throws for a name, and it would do
      // so before anything is stored.
      options?.forEach((option) => requiredRightFor(option.name));
      const values = await readValues(data, payload);
      // Must stay after the await. From here to `addCircle` nothing yields, so no other request
      // can take the name between the check and the insertion.
      checkName(data, name);
      const circle = addCircle(data, { ...values, name: name.trim() });
      setOptions(circle, options ?? []);
      addToCircle(data, circle, viewer.id, { role: 'DIRECTOR', joinedAt: data.now() });
      circle.seeds.set(viewer.id, 1000);
      return circle;
    },

    async updateCircle(
      { updateCircleInput }: { updateCircleInput: { circleId: string; payload: CircleInput } },
      { data, services, viewerId },
    ) {
      const { circleId } = updateCircleInput;
      const circle = requireFound(data.circles.get(circleId), 'circle');
      // Without this step, a member who may only edit the rules would be refused for resending an
      // unchanged name.
      const payload = keepChangedValues(circle, updateCircleInput.payload);
      // Precedes `readValues`, so a refused request stores no picture.
      checkRights(circle, viewerId, payload);
      const values = await readValues(data, payload);
      // The name is undefined if it was missing or unchanged. Passing `circle` keeps it from
      // clashing with itself.
      if (values.name !== undefined) checkName(data, values.name, circle);
      Object.assign(circle, values);
      setOptions(circle, payload.options ?? []);
      // If the circle has become private, non-members may no longer subscribe to its chat.
      services.live.unsubscribeUnauthorized(circle.chatId);
      return circle;
    },
  },
};

/** Returns only the values that differ, since the app sends all values of a circle with each change. */
function keepChangedValues(circle: Circle, { options, ...values }: CircleInput): CircleInput {
  const { name, kind, visibility, description, rulesText } = circle;
  const currentValues: Readonly<Record<string, unknown>> = { name, kind, visibility, description, rulesText };
  // Keys absent from `currentValues`, such as `groupId` and the pictures, are compared with
  // undefined, so they stay whenever they were given. An option stays if its value equals whether
  // it is disabled: with Comments disabled, true would enable it and is kept, while false changes
  // nothing and is dropped.
  return {
    ...Object.fromEntries(Object.entries(values).filter(([key, value]) => value !== currentValues[key])),
    options: options?.filter((option) => option.value === circle.disabledOptions.has(option.name)),
  };
}

/**
 * Refuses changes for which the person lacks a right. Changing the rules requires any management right, an option
 * requires the right that belongs to it, and everything else requires `canManageCircle`.
 */
function checkRights(circle: Circle, personId: string, { options, ...values }: CircleInput) {
  const rights = rightsIn(circle, personId);
  // Required in each case, so somebody without any management right is refused even if no change
  // remains.
  const mayManageSomething = Object.entries(rights).some(
    ([name, isGranted]) => isGranted && name.startsWith('canManage'),
  );
  // Null counts as not given, in line with `readValues`, which drops it later.
  const changesOnlyRules = Object.entries(values).every(
    ([name, value]) => name === 'rulesText' || (value ?? null) === null,
  );
  const isAllowed =
    mayManageSomething &&
    (options ?? []).every(({ name }) => rights[requiredRightFor(name)]) &&
    (rights.canManageCircle || changesOnlyRules);
  if (!isAllowed) throw new Refusal('PermissionDenied', 'may not change this of the circle');
}

function checkName(data: Data, newName: string, circle?: Circle) {
  const name = newName.trim();
  // The limit applies to the trimmed name and counts UTF-16 units, so an emoji can take two or
  // more of the 50.
  if (name === '' || name.length > maxNameLength)
    throw new Refusal('InvalidArgument', `a name has 1 to ${maxNameLength} characters`);
  // With an unpaired surrogate in its name, the circle could have no link and no page.
  if (!name.isWellFormed()) throw new Refusal('InvalidArgument', 'a name must be well-formed Unicode');
  // When a circle is being created, `circle` is undefined and no existing one is skipped.
  const isTaken = data.circles
    .values()
    .some((other) => other !== circle && other.name.toLowerCase() === name.toLowerCase());
  if (isTaken) throw new Refusal('AlreadyExists', 'another circle has this name');
}

/** Returns the values to store. A new emoji replaces the picture, and the other way round. */
async function readValues(data: Data, input: CircleInput): Promise<Partial<Circle>> {
  const { kind, name, rulesText, description, groupId, image, imageFile, visibility, coverImageFile } = input;
  // Checked before any picture is stored, so an unknown group leaves no file behind.
  if (groupId && !circleGroups(data).some((group) => group.groupId === groupId))
    throw new Refusal('NotFound', 'no such group');
  // Later spreads win: if both an emoji and a file are given, the file stays and `image` ends up
  // empty. An empty `image` string also clears the picture.
  const values = {
    kind,
    name: name?.trim(),
    rulesText,
    description,
    group: groupId,
    visibility,
    ...(typeof image === 'string' && { image, imageFile: '' }),
    ...(imageFile ? { image: '', imageFile: await storePicture(imageFile, data) } : {}),
    ...(coverImageFile ? { coverImageFile: await storePicture(coverImageFile, data) } : {}),
  };
  // Removes missing values, so that `Object.assign` can't overwrite stored ones with null or
  // undefined. Empty strings and false pass through.
  return Object.fromEntries(
    Object.entries(values).filter(([, value]) => value !== undefined && value !== null),
  );
}
