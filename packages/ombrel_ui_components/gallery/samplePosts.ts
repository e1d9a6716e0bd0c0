import type { Circle, Post, PostContent } from '../src/posts/postShapes';
import { photo, widePhoto } from './photo';
import { useSamples } from './samples';

const longText =
  'The best hours of the day are the ones after midnight: no mail, no calls, and the whole street is asleep. ' +
  'I have started to write down what I think of then, and half of it still makes sense in the morning 🌙. ' +
  'See https://example.org/night for the rest of it. What do you do when you can’t sleep? Tell me, I have time.';

const contents = {
  text: { type: 'TEXT', text: longText, more: '', color: 'blue' },
  shortText: { type: 'TEXT', text: 'Good night 🌙', more: 'And good morning to the others.', color: 'red' },
  image: { type: 'IMAGE', url: widePhoto, text: 'The street at three in the morning' },
  link: {
    type: 'LINK',
    url: 'https://example.org/night',
    metadata: {
      title: 'Why the night is the better half of the day',
      description: 'Ten people who sleep late tell what they do until then',
      imageUrl: widePhoto,
    },
  },
  poll: {
    type: 'POLL',
    question: 'Early or late?',
    answers: [
      { id: 'early', imageUrl: photo, votesCount: 5 },
      { id: 'late', imageUrl: widePhoto, votesCount: 8 },
    ],
    votesTotal: 13,
    votedAnswer: '',
  },
} as const satisfies Record<string, PostContent>;

export function useSamplePost(kind: keyof typeof contents = 'text', changes: Partial<Post> = {}): Post {
  const { person } = useSamples();
  return {
    id: kind,
    author: { id: 'anna', username: person, profileImage: photo, isVerified: true },
    content: contents[kind],
    deleted: false,
    reactions: { mine: 'none', likes: 3, dislikes: 5 },
    saved: false,
    counters: { saves: 2, shares: 14, comments: 128, impressions: 1500 },
    ...changes,
  };
}

export function useSampleCircle(changes: Partial<Circle> = {}): Circle {
  const { circle } = useSamples();
  const picture = { image: '🌙', imageFile: '' };
  return {
    id: 'night',
    name: circle,
    ...picture,
    isVerified: true,
    iJoined: false,
    membersCount: 1500,
    ...changes,
  };
}
