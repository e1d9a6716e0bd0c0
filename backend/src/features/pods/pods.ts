import { randomUUID } from 'node:crypto';
import type { Circle } from '../../data/circles.ts';
import type { Data } from '../../data/data.ts';
import { declareState } from '../../data/declareState.ts';
import { requireFound } from '../../refusal.ts';

interface NamedItem {
  id: string;
  name: string;
}

/** A web app that circles install. */
export interface Pod extends NamedItem {
  url: string;
  imageUrl: string;
  description: string;
  tags: NamedItem[];
  permissions: { id: string; dxName: string; uxName: string; description: string; descriptors: string[] }[];
  subscriptions: { id: string; descriptor: string }[];
  owner: NamedItem;
  createdAt: string;
  reviews: number;
  avgRating: number;
  /** Additional votes in the sample data, which belong to no person. */
  anonymousVotes: number;
  /** Ids of the circles that it runs in. */
  circles: Set<string>;
  /** When each person last used the pod, by person id. `savedAt` and `upvotedAt` have the same structure. */
  usedAt: Map<string, string>;
  savedAt: Map<string, string>;
  upvotedAt: Map<string, string>;
}

const allPods = declareState(() => new Map<string, Pod>());

export const getPods = (data: Data): Pod[] => [...allPods(data).values()];

export const findPod = (data: Data, id: string): Pod => requireFound(allPods(data).get(id), 'pod');

export const isPodInCircle = (data: Data, podId: string, { id }: Circle) =>
  allPods(data).get(podId)?.circles.has(id) ?? false;

export const countVotes = ({ anonymousVotes, upvotedAt }: Pod) => anonymousVotes + upvotedAt.size;

export function addPod(data: Data, fields: Pick<Pod, 'name'> & Partial<Pod>): Pod {
  const pod: Pod = {
    id: randomUUID(),
    url: '/pods/start',
    imageUrl: '',
    description: '',
    tags: [],
    permissions: [],
    subscriptions: [],
    owner: { id: '', name: '' },
    createdAt: data.now(),
    reviews: 0,
    avgRating: 0,
    anonymousVotes: 0,
    circles: new Set(),
    usedAt: new Map(),
    savedAt: new Map(),
    upvotedAt: new Map(),
    ...fields,
  };
  allPods(data).set(pod.id, pod);
  return pod;
}
