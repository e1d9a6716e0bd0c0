import type { Data } from '../data/data.ts';
import { addPost, type Post, type PostContent } from '../data/posts.ts';
import type { Subject } from '../media/subjects.ts';
import { type VideoName, videoSeconds } from '../media/videos.ts';
import { minutesAgo } from './ago.ts';
import { circleId } from './circles.ts';
import { personId } from './people.ts';
import { sampleId } from './sampleId.ts';

export interface SamplePost extends Partial<
  Pick<Post, 'title' | 'anonymousSaves' | 'shares' | 'impressions'>
> {
  /** 10 characters. The post's id is derived from it. */
  shortId: string;
  author: string;
  /** Name of the circle; left out for a post on the profile. */
  circle?: string;
  minutesAgo: number;
  content: PostContent;
  /** Reactions that belong to no person. */
  anonymousReactions?: Post['reactions']['anonymousReactions'];
}

export const postId = (shortId: string) => sampleId('post', shortId);

export function addPosts(data: Data, samples: SamplePost[]) {
  // Clone the samples, because tests run several back ends in one process, which mustn't share posts.
  for (const {
    shortId,
    author,
    circle,
    minutesAgo: age,
    anonymousReactions = {},
    ...rest
  } of structuredClone(samples))
    addPost(data, {
      id: postId(shortId),
      shortId,
      authorId: personId(author),
      circleId: circle ? circleId(circle) : '',
      createdAt: minutesAgo(data, age),
      reactions: { byPerson: new Map(), anonymousReactions },
      ...rest,
    });
}

/** Picture sizes in pixels. */
const formats = {
  portrait: '1080x1350',
  square: '1080x1080',
  wide: '1600x900',
  tall: '900x2400',
  panorama: '2400x800',
};
export type Format = keyof typeof formats;

export const picture = (subject: string, seed: string, format: Format = 'portrait') =>
  `/media/${subject}/${encodeURIComponent(seed)}/${formats[format]}.webp`;

export const photo = (subject: Subject, seed: string, text = '', format?: Format): PostContent => ({
  type: 'IMAGE',
  text,
  url: picture(subject, seed, format),
});

export const text = (words: string, color = 'none'): PostContent => ({
  type: 'TEXT',
  text: words,
  more: '',
  color,
});

/** Each answer has a picture of a subject, and a number of votes. */
export const poll = (
  seed: string,
  question: string,
  answers: [subject: Subject, votes: number][],
): PostContent => ({
  type: 'POLL',
  question,
  answers: answers.map(([subject, anonymousVotes], i) => ({
    id: sampleId(`answer ${seed}`, String(i)),
    imageUrl: picture(subject, `${seed}-${i}`),
    anonymousVotes,
  })),
});

/** A link to a fictional page. Without a subject, its preview has no picture. */
export const link = (address: string, title: string, description: string, subject?: Subject) => {
  const url = `https://${address}`;
  const { host } = new URL(url);
  const imageUrl = subject ? picture(subject, address.replaceAll('/', '-'), 'wide') : '';
  return { type: 'LINK' as const, url, linkMetaData: { title, description, imageUrl, host, url } };
};

export const video = (name: VideoName, words = ''): PostContent => ({
  type: 'VIDEO',
  text: words,
  url: `/media/videos/${name}.mp4`,
  thumbnailUrl: `/media/videos/${name}_thumb.jpg`,
  duration: videoSeconds,
});
