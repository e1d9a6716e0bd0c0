import type { Data } from '../data/data.ts';
import { addPost, type Post, type PostContent } from '../data/posts.ts';
import type { Subject } from '../media/subjects.ts';
import { type VideoName, videoSeconds } from '../media/videos.ts';
import { minutesAgo } from './ago.ts';
import { circleId } from './circles.ts';
import { personId } from './people.ts';
import { sampleId } from './sampleId.ts';

export interface SamplePost extends Partial<Pick<Post, 'title' | 'crowdSaves' | 'shares' | 'impressions'>> {
  /** 10 characters; the post's id follows from it. */
  shortId: string;
  author: string;
  /** Name of the circle; left out for a post on the profile. */
  circle?: string;
  minutesAgo: number;
  content: PostContent;
  /** What people think of it whom this back end doesn't know one by one. */
  crowd?: Post['reactions']['crowd'];
}

export const postId = (shortId: string) => sampleId('post', shortId);

export function addPosts(data: Data, samples: SamplePost[]) {
  // Tests run several back ends in one process: what one changes in a post isn't to be read in another.
  for (const { shortId, author, circle, minutesAgo: age, crowd = {}, ...rest } of structuredClone(samples))
    addPost(data, {
      id: postId(shortId),
      shortId,
      authorId: personId(author),
      circleId: circle ? circleId(circle) : '',
      createdAt: minutesAgo(data, age),
      reactions: { by: new Map(), crowd },
      ...rest,
    });
}

/** Widths and heights of pictures by what people call them. */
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

/** Each answer is a picture's subject, with the votes that it has already. */
export const poll = (
  seed: string,
  question: string,
  answers: [subject: Subject, votes: number][],
): PostContent => ({
  type: 'POLL',
  question,
  answers: answers.map(([subject, crowd], i) => ({
    id: sampleId(`answer ${seed}`, String(i)),
    imageUrl: picture(subject, `${seed}-${i}`),
    crowd,
  })),
});

/** A page of a site that doesn't exist. Without a subject its preview has no picture. */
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
