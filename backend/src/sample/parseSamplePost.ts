/*
 * Turns one line of text into the content of a post, using the builders in posts.ts. Votes,
 * pictures and missing colors are seeded by the line itself, so the same line gives the same post,
 * and editing a caption can change them.
 */
import type { PostContent } from '../data/posts.ts';
import type { Subject } from '../media/subjects.ts';
import type { VideoName } from '../media/videos.ts';
import { SeededRandom } from '../SeededRandom.ts';
import { type Format, link, photo, poll, text, video } from './posts.ts';
import { sampleId } from './sampleId.ts';

/**
 * Listed twice to make plain texts twice as likely as any one color.
 */
const colors = ['none', 'none', 'blue', 'purple', 'yellow', 'red', 'green'];

/**
 * Parses a post from one line:
 *
 *     text [color] | words
 *     photo subject [format] | caption
 *     video name | caption
 *     poll subject subject | question
 *     link address [subject] | title | description
 *
 * A line can begin with its author: "@ann".
 */
export function parseSamplePost(line: string): { author?: string; content: PostContent } {
  const [head = '', ...words] = line.split(' | ');
  const [, author, kind, first = '', second] = /^(?:@(\S+) )?(\w+) ?(\S*) ?(\S*)$/.exec(head)!;
  const seed = sampleId('line', line).slice(0, 8);
  // An empty second word must become undefined, or the default picture format wouldn't apply.
  return { author, content: createContent(kind!, first, second || undefined, words, seed) };
}

function createContent(
  kind: string,
  first: string,
  second: string | undefined,
  [words = '', more = '']: string[],
  seed: string,
): PostContent {
  const random = new SeededRandom(seed);
  switch (kind) {
    case 'text':
      return text(words, first || random.pick(colors));
    case 'photo':
      return photo(first as Subject, seed, words, second as Format);
    case 'video':
      return video(first as VideoName, words);
    case 'poll': {
      // The fourth power makes most counts small: 0.5 gives 250 votes, 0.9 gives 2,624.
      const votes = () => Math.floor(random.next() ** 4 * 4_000);
      return poll(seed, words, [
        [first as Subject, votes()],
        [second as Subject, votes()],
      ]);
    }
    case 'link':
      return link(first, words, more, second as Subject);
    default:
      throw new Error(`"${kind}" is no kind of post`);
  }
}
