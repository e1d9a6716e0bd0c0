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
  formerVotes: number;
  /** Ids of the circles that it runs in. */
  circles: Set<string>;
  /** When each person last used the pod, by person id. `saved` and `upvoted` have the same structure. */
  used: Map<string, string>;
  saved: Map<string, string>;
  upvoted: Map<string, string>;
}

const allPods = declareState(() => new Map<string, Pod>());

export const podsIn = (data: Data): Pod[] => [...allPods(data).values()];

export const findPod = (data: Data, id: string): Pod => requireFound(allPods(data).get(id), 'pod');

export const runsIn = (data: Data, podId: string, { id }: Circle) =>
  allPods(data).get(podId)?.circles.has(id) ?? false;

export const votesFor = ({ formerVotes, upvoted }: Pod) => formerVotes + upvoted.size;

export function addPod(data: Data, made: Pick<Pod, 'name'> & Partial<Pod>): Pod {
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
    formerVotes: 0,
    circles: new Set(),
    used: new Map(),
    saved: new Map(),
    upvoted: new Map(),
    ...made,
  };
  allPods(data).set(pod.id, pod);
  return pod;
}
