/*
 * Adds a fixed set of hand-written posts and one comment thread, with nothing random in them. The
 * two lists are plain data; the work happens in the callback given to fillPostsLater, which adds
 * the posts first and then looks one of them up to attach the comments. Short ids are written out
 * and the real ids derive from them, so other code can find a post through postId. Ages grow from
 * 4 to 170 minutes down the list, which keeps it in order from newest to oldest.
 */
import type { Data } from '../data/data.ts';
import { addSampleComments, type SampleComment } from './comments.ts';
import { addPosts, photo, poll, postId, type SamplePost, text, video } from './posts.ts';
import { webPages } from './webPages.ts';

/**
 * Posts take this in as the shorthand property `circle`, and addPosts passes it to circleId. It
 * therefore has to be the exact name from which the circle's own id is derived. The last post
 * leaves it out and gets an empty circleId, which puts it on the profile.
 */
const circle = 'street food';
/**
 * Made to be spread into a sample: withReactions(3, 1) sets three hearts and one thumbs down. Both
 * keys are present even when a count is 0, whereas posts that don't use this helper end up with an
 * empty object from addPosts.
 */
const withReactions = (likes: number, dislikes = 0) => ({
  anonymousReactions: { ':heart:': likes, ':thumbsdown:': dislikes },
});

/**
 * The edge case of a very long text, with several paragraphs, empty lines and a list. Everything
 * between the backticks is content, so the lines must stay at the left margin: indenting them to
 * match the code would put the spaces into the post.
 */
const longText = `I promised to write down how the night market works, so here it is. it got long. sorry. bring tea.

it starts at five, when nobody is there yet. the first carts come up the hill behind the old tram depot, and whoever is first gets the spot under the only street light that doesn't flicker. for nineteen years that has been Mrs Duong and her dumplings. people have tried to be earlier. people have brought a tent. she was earlier.

at six the grills are lit. you smell it from the bridge. this is the moment to walk the whole row once WITHOUT buying anything, which is the hardest part and the reason most of you never get to the good stalls at the far end. go to the end first. the flatbread there is folded around potatoes, pickled onions and something green that the man will not explain. he says "herbs" and looks away.

between seven and eight it is full. don't fight it. find the wall by the canal, sit on it, and let one person of your group queue while the others guard the seats. then swap. we call this the relay and it has saved friendships.

things I have learned the hard way:
- "medium" is a threat
- the small red spoon is not for soup
- cash. still. always
- if there is a queue of taxi drivers, join it, whatever it is for
- the mango lady packs up at nine sharp. she has grandchildren

after nine it gets quiet and, if you ask me, best. somebody always has a guitar, nobody plays it well, and the noodle stall sells the last portions for half because they don't want to carry them down the hill again. that is also when people talk. I have heard about three weddings, one very sad parrot and a boat for sale.

last thing: take your bowls back. they wash them all by hand in two plastic tubs behind the depot, and in winter the water is exactly as cold as you think it is.

see you there on saturday. I'll be the one at the far end with the green stuff on his shirt.`;

/** One post of each kind, and one for each edge case. */
const knownPosts: SamplePost[] = [
  {
    shortId: 'photo00001',
    author: 'ben',
    circle,
    minutesAgo: 4,
    content: photo('noodles', 'photo00001', 'second bowl. no regrets'),
    ...withReactions(3, 1),
  },
  {
    shortId: 'poll000001',
    author: 'ben',
    circle,
    minutesAgo: 9,
    content: poll('poll000001', 'saturday at the market: what first?', [
      ['noodles', 3],
      ['donuts', 1],
    ]),
  },
  {
    shortId: 'video00001',
    author: 'ben',
    circle,
    minutesAgo: 16,
    content: video('harbour', 'waiting for the ferry with a full stomach'),
  },
  {
    shortId: 'text000001',
    author: 'ben',
    circle,
    minutesAgo: 25,
    content: text('the dumpling lady waved at me today. I have made it in this town', 'blue'),
  },
  {
    shortId: 'link000001',
    author: 'ben',
    circle,
    minutesAgo: 38,
    content: webPages.nightMarket,
  },
  {
    shortId: 'ownpost001',
    author: 'ann',
    circle,
    minutesAgo: 52,
    content: text('who has the good thermos? asking for soup reasons'),
  },
  {
    shortId: 'video00002',
    author: 'ben',
    circle,
    minutesAgo: 64,
    content: video('night_train', 'last train home smells of satay'),
  },
  {
    shortId: 'text000002',
    author: 'ben',
    circle,
    minutesAgo: 80,
    content: text(longText, 'purple'),
  },
  {
    shortId: 'photo00002',
    author: 'ben',
    circle,
    minutesAgo: 95,
    content: photo('tower', 'photo00002', 'stood under it and forgot to eat', 'tall'),
  },
  {
    shortId: 'poll000002',
    author: 'ben',
    circle,
    minutesAgo: 110,
    content: poll('poll000002', 'is soup breakfast? there is only one answer', [['noodles', 2]]),
  },
  {
    shortId: 'link000002',
    author: 'ben',
    circle,
    minutesAgo: 130,
    content: webPages.slowSoup,
  },
  {
    shortId: 'photo00003',
    author: 'ben',
    circle,
    minutesAgo: 150,
    content: photo('harbour', 'photo00003', '', 'panorama'),
  },
  {
    shortId: 'profile001',
    author: 'ben',
    minutesAgo: 170,
    content: text('this one is on my profile, so only people who follow me get to hear about my knees'),
  },
];

/** Comments on "text000001": three levels, one pinned, one deleted, one longer than three lines, one with pictures. */
const knownComments: SampleComment[] = [
  { author: 'ann', text: 'she waved at me too. we are a family now', isPinned: true, likes: 3, dislikes: 1 },
  { author: 'ben', text: 'then you pay next time', replyTo: 0 },
  { author: 'ann', text: 'that is not how families work', replyTo: 1 },
  { author: 'ben', text: 'her dumplings are only average', isDeleted: true },
  { author: 'ann', text: 'I saw that', replyTo: 3 },
  {
    author: 'ben',
    text: `For everybody who asks where she stands: behind the old tram depot, under the one street light that doesn't flicker. She opens at five, she closes when the pot is empty, and the pot is empty at half past seven. Don't ask for a fork. Don't say "medium". Bring the bowl back, and if she hands you something that you haven't ordered, eat it and say thank you.`,
  },
  { author: 'ann', text: 'evidence', pictures: ['noodles', 'harbour'] },
];

/** Adds these posts to the town and to the scenarios `somePosts` and `someChats`. */
export const addKnownPosts = (data: Data) =>
  data.fillPostsLater(() => {
    // The list is shared by all callers in the process. addPosts clones it before use, so whatever
    // happens to a post in one data object, such as setting its pinned comment, doesn't reach the
    // next one.
    addPosts(data, knownPosts);
    // The lookup relies on the line above, and on the short id being the same as in the list;
    // otherwise the post is undefined and reading its createdAt throws. The post is 25 minutes old
    // and has seven comments, so they come 25 / 8, or about three, minutes apart. The replyTo
    // numbers are positions in the comment list, so inserting a comment anywhere but at the end
    // means renumbering the replies that point past it.
    addSampleComments(data, data.posts.get(postId('text000001'))!, knownComments);
  });
