/*
 * Builds one large circle with a long, repeatable history of daily posts. The director is added
 * first, because the membership loop takes in whoever is in data.people at that moment. Circle and
 * members are added directly, while the posts are made in a callback handed to fillPostsLater.
 * Each day has its own random generator, seeded with the circle's name and the day, so one day's
 * post doesn't depend on any other.
 */
import { addCircle, addToCircle } from '../data/circles.ts';
import type { Data } from '../data/data.ts';
import type { PostContent } from '../data/posts.ts';
import type { Subject } from '../media/subjects.ts';
import { videoNames } from '../media/videos.ts';
import { SeededRandom } from '../SeededRandom.ts';
import { daysAgo } from './ago.ts';
import { circleId } from './circles.ts';
import { addSamplePerson, townPeople } from './people.ts';
import { addPosts, link, photo, poll, type SamplePost, text, video } from './posts.ts';
import { sampleId } from './sampleId.ts';

const circleName = 'one thing a day';
const directorName = 'marlow';
const postsCount = 900;
/**
 * The last post, day 900, is this old. Going back 0.6 days per post, day 1 ends up 46 + 899 * 0.6
 * = 585.4 days ago, which is still after the members joined 640 days ago. A higher postsCount or a
 * wider step has to stay within that limit.
 */
const newestDaysAgo = 46;

const things = `
a glove on the tram | the loudest kettle in town | somebody's shopping list | a key that fits nothing | a very serious pigeon | the last plum | a ticket from 1998 | the smell of rain on hot stone | half a conversation | a button, blue | the neighbour's trumpet | a map with coffee on it | a chair nobody wanted | one perfect shadow | a dog in a raincoat | the good pen | a door painted twice | three seconds of sun | a jar without a label | the old ferry horn
`;
const endings = `
it's mine now | I put it back | nobody else looked up | worth the detour | I have questions | better than yesterday's | I said thank you | the cat disagrees | it made my day | I'd show you, but it left | found where I wasn't looking | five stars | I still think about it | no further comment | it was there all along | my mum says hello
`;
const questions = `
which one would you keep? | which one is more Tuesday? | left or right, don't think | which one would your grandmother take? | one of these must go
`;
const subjects: Subject[] = [
  'cameras',
  'books',
  'shelves',
  'pottery',
  'tiles',
  'record',
  'citrus',
  'coffee',
  'tulips',
  'facade',
  'cutouts',
  'balloons',
];
const colors = ['none', 'blue', 'purple', 'yellow', 'red', 'green'];
const [thingList, endingList, questionList] = [things, endings, questions].map((words) =>
  words.trim().split(' | '),
);

/** Out of ten posts, four are pictures and three are texts. The others are a video, a link and a poll. */
function createContent(day: number, random: SeededRandom): PostContent {
  // The caption is drawn before the kind is known, even for polls, which don't use it. Moving or
  // dropping a draw changes what the later draws of the same day return.
  const caption = `day ${day}: ${random.pick(thingList!)}. ${random.pick(endingList!)}`;
  const seed = `${circleName} ${day}`;
  const subject = random.pick(subjects);
  // The last digit of the day decides the kind: day 900 is a video, day 21 a link, day 34 a text
  // and day 57 a picture.
  switch (day % 10) {
    case 0:
      return video(random.pick(videoNames), caption);
    case 1:
      // Every second link has a preview picture: days 1 and 21 get one, day 11 doesn't.
      return link(
        `thingaday.example/${day}`,
        caption,
        'The long story behind a small thing.',
        day % 20 === 1 ? subject : undefined,
      );
    case 2:
      return poll(seed, random.pick(questionList!), [
        [subject, random.below(40)],
        [random.pick(subjects), random.below(40)],
      ]);
    case 3:
    case 4:
    case 5:
      return text(caption, random.pick(colors));
    default:
      return photo(subject, seed, caption);
  }
}

/**
 * Adds a circle with everybody in the town, and 900 posts that are older than all others. One person, Marlow, wrote 300
 * of them.
 */
export function addDailyCircle(data: Data) {
  const { id: directorId } = addSamplePerson(data, directorName, {
    fullName: 'Marlow Quist',
    bio: 'one thing a day since the lift broke',
    profileImage: '/media/faces/tan-short-grey-glasses.webp',
    createdAt: daysAgo(data, 700),
  });
  const circle = addCircle(data, {
    id: circleId(circleName),
    chatId: sampleId('chat', circleName),
    name: circleName,
    description: 'a picture, a line or a question. every day, whatever happens',
    image: '🗓️',
    coverImageFile: `/media/scenes/${encodeURIComponent(circleName)}/1200x600.webp`,
    rulesText: 'one. not two',
    group: sampleId('group', 'fun'),
    viewsCount: 31_000,
    createdAt: daysAgo(data, 650),
  });
  // People who are added after this call don't become members, so the town has to be complete
  // before it.
  for (const id of data.people.keys())
    addToCircle(data, circle, id, {
      role: id === directorId ? 'DIRECTOR' : 'MEMBER',
      joinedAt: daysAgo(data, 640),
    });
  data.fillPostsLater(() => {
    const posts = Array.from({ length: postsCount }, (_, i): SamplePost => {
      const day = i + 1;
      const random = new SeededRandom(`${circleName} ${day}`);
      const likes = random.below(90);
      // The properties draw from the generator in the order in which they are written, so
      // reordering them changes the posts. The short id fills the required 10 characters with
      // "daily" and five digits, as in "daily00042". The director writes days 1, 4, 7 and so on.
      return {
        shortId: `daily${String(day).padStart(5, '0')}`,
        author: i % 3 === 0 ? directorName : random.pick(townPeople),
        circle: circleName,
        minutesAgo: (newestDaysAgo + (postsCount - day) * 0.6) * 24 * 60,
        content: createContent(day, random),
        anonymousReactions: { ':heart:': likes },
        impressions: likes * 9 + random.below(50),
      };
    });
    addPosts(data, posts);
  });
}
