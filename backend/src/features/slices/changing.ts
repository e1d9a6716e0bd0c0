import type { Data } from '../../data/data.ts';
import { addSlice, mayManageSlice, type Slice, slicesOf } from '../../data/slices.ts';
import type { Answers } from '../../graphql/answers.ts';
import { once } from '../../graphql/once.ts';
import { found, Refusal } from '../../refusal.ts';
import { keepPicture } from '../files/files.ts';
import { sliceFor } from './slices.ts';

/** A key that is missing changes nothing. */
interface SliceInput {
  name?: string | null;
  description?: string | null;
  image?: unknown;
  private?: boolean | null;
  discoverable?: boolean | null;
  rules?: string | null;
}

export const changing: Answers = {
  mutations: {
    createSlice: ({ createSliceInput: { payload } }: { createSliceInput: { payload: Created } }, context) =>
      once(context, async () => {
        const { data, viewerId } = context;
        const { id: circleId, members } = found(data.circles.get(payload.circleID), 'circle');
        if (!members.has(viewerId)) throw new Refusal('PermissionDenied', 'not a member of this circle');
        const { name = '', ...values } = await readValues(data, payload);
        checkName(data, circleId, name);
        return addSlice(data, { ...values, name, circleId }, [viewerId]);
      }),

    async updateSlice({ updateSliceInput }: { updateSliceInput: Updated }, context) {
      const { data, viewerId } = context;
      const slice = sliceFor(context, updateSliceInput.sliceId);
      if (!mayManageSlice(data, slice, viewerId))
        throw new Refusal('PermissionDenied', 'may not change this slice');
      const values = await readValues(data, updateSliceInput.payload);
      if (values.name !== undefined) checkName(data, slice.circleId, values.name, slice);
      Object.assign(slice, values);
      data.chats.get(slice.chatId)!.name = slice.name;
      return slice;
    },
  },
};

type Created = SliceInput & { circleID: string };
interface Updated {
  sliceId: string;
  payload: SliceInput;
}

function checkName(data: Data, circleId: string, name: string, slice?: Slice) {
  if (name === '') throw new Refusal('InvalidArgument', 'a slice needs a name');
  const isTaken = slicesOf(data)
    .values()
    .some(
      (other) =>
        other !== slice && other.circleId === circleId && other.name.toLowerCase() === name.toLowerCase(),
    );
  if (isTaken) throw new Refusal('AlreadyExists', 'another slice of this circle has this name');
}

async function readValues(data: Data, input: SliceInput): Promise<Partial<Slice>> {
  const { name, description, rules, image, private: isPrivate, discoverable: isDiscoverable } = input;
  const values = {
    name: name?.trim(),
    description,
    rules,
    isPrivate,
    isDiscoverable,
    ...(image ? { image: await keepPicture(image, data) } : {}),
  };
  return Object.fromEntries(
    Object.entries(values).filter(([, value]) => value !== undefined && value !== null),
  );
}
