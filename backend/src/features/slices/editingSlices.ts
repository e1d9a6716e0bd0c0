import type { Data } from '../../data/data.ts';
import { addSlice, mayManageSlice, type Slice, slicesOf } from '../../data/slices.ts';
import type { Resolvers } from '../../graphql/resolvers.ts';
import { runIdempotently } from '../../graphql/runIdempotently.ts';
import { requireFound, Refusal } from '../../refusal.ts';
import { storePicture } from '../files/files.ts';
import { getReadableSlice } from './slices.ts';

/** Missing values stay unchanged. */
interface SliceInput {
  name?: string | null;
  description?: string | null;
  image?: unknown;
  private?: boolean | null;
  discoverable?: boolean | null;
  rules?: string | null;
}

export const editingSlices: Resolvers = {
  mutations: {
    createSlice: (
      { createSliceInput: { payload } }: { createSliceInput: { payload: CreateSliceInput } },
      context,
    ) =>
      runIdempotently(context, async () => {
        const { data, viewerId } = context;
        const { id: circleId, members } = requireFound(data.circles.get(payload.circleID), 'circle');
        if (!members.has(viewerId)) throw new Refusal('PermissionDenied', 'not a member of this circle');
        const { name = '', ...values } = await readValues(data, payload);
        checkName(data, circleId, name);
        return addSlice(data, { ...values, name, circleId }, [viewerId]);
      }),

    async updateSlice({ updateSliceInput }: { updateSliceInput: UpdateSliceInput }, context) {
      const { data, viewerId } = context;
      const slice = getReadableSlice(context, updateSliceInput.sliceId);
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

type CreateSliceInput = SliceInput & { circleID: string };
interface UpdateSliceInput {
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
    ...(image ? { image: await storePicture(image, data) } : {}),
  };
  return Object.fromEntries(
    Object.entries(values).filter(([, value]) => value !== undefined && value !== null),
  );
}
