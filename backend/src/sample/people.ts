/*
 * Creates the sample people and decides who follows whom. The table is parsed once, when the
 * module loads, into rows by user name, and its order also becomes the order of townPeople.
 * addTownPeople reads a row and passes it to addSamplePerson, which fills in the remaining details
 * from a generator seeded with the user name. Ids depend on the user name alone, so posts,
 * comments and follows can refer to a person through personId without looking anything up in the
 * data.
 */
import type { Data } from '../data/data.ts';
import { addPerson, type Person } from '../data/people.ts';
import { requireFound } from '../refusal.ts';
import { SeededRandom } from '../SeededRandom.ts';
import { daysAgo } from './ago.ts';
import { sampleId } from './sampleId.ts';

/**
 * The columns of the table, in order. All are strings at this point; addTownPeople converts age
 * and languages.
 */
type PersonRow = [
  username: string,
  fullName: string,
  phone: string,
  languages: string,
  age: string,
  face: string,
  bio: string,
];

/**
 * One person per line, with columns separated by a bar that has a space on each side. The order
 * matters: people near the top get more followers, and moving, adding or removing a line changes
 * which people the seeded generators pick elsewhere. The face names an image file, independent of
 * the user name.
 */
const table = `
ann | Ann Lindqvist | +12025550101 | en | 29 | fair-bob-red | collects thrift-store cameras and other people’s grocery lists
ben | Ben Osei | +12025550102 | en | 34 | deep-short-black-beard | bread on weekdays, long runs on sundays
cleo | Cleo Marchetti | +12025550103 | en | 26 | olive-curls-brown | set designer. yes, the moon was cardboard
mateo.r | Mateo Rivera | +525500000104 | es,en | 31 | tan-waves-black | ciclista urbano, café sin azúcar
yuki | Yuki Tanabe | +819000000105 | ja,en | 24 | fair-bob-black-glasses | 夜の散歩とフィルム写真
priya | Priya Raman | +915555500106 | hi,en | 28 | brown-long-black | plant biologist who kills houseplants
jonas | Jonas Weber | +491713920007 | de,en | 37 | fair-short-blond-beard | baut Möbel, die nie ganz gerade stehen
amara | Amara Eze | +2347000000108 | en | 25 | deep-bun-black | lagos → everywhere. street food first, museums later
leo_f | Léo Fournier | +33639980009 | fr,en | 33 | fair-waves-brown | libraire, lit les dernières pages en premier
sofia | Sofia Almeida | +5511900000110 | pt,en | 30 | tan-long-brown | ondas antes do trabalho, sempre
minjun | Min-jun Seo | +821000000111 | ko,en | 22 | fair-short-black | 게임 음악을 만들어요
nino | Nino Beridze | +995555000112 | ka,en | 27 | olive-long-black | ხაჭაპური ყველა პრობლემას აგვარებს
liwei | Li Wei | +8610000000113 | zh,en | 41 | fair-crop-grey-glasses | 退休之前想看遍所有火车站
tala | Tala Villanueva | +639000000114 | tl,en | 23 | tan-bun-brown | nurse, karaoke regular, never the quiet one
oscar | Oscar Nyström | +46701740615 | en | 45 | fair-bald-brown-beard | mostly here for the mushrooms
hana | Hana Yusuf | +447700900116 | en | 32 | brown-scarf-teal | architect. I notice your stairs
dario | Dario Conti | +393000000117 | en | 38 | olive-short-black-glasses | repairs accordions, owes everybody a postcard
freya | Freya Sutherland | +447700900118 | en | 21 | fair-long-red | open water swimmer, hot chocolate critic
kofi | Kofi Mensah | +233200000119 | en | 36 | deep-crop-black | teaches maths with football
ingrid | Ingrid Solberg | +4790000120 | en | 52 | fair-bob-grey-glasses | thirty years of weather notes, still surprised
santi | Santiago Peña | +34600000121 | es | 27 | tan-curls-black-beard | dibujo cómics en servilletas
aiko | Aiko Mori | +819000000122 | ja | 35 | fair-bun-black | 陶芸教室、週三回
marcus | Marcus Bell | +12025550123 | en | 43 | deep-bald-black-glasses | vinyl, diners and a very old dog
elif | Elif Aydın | +905000000124 | en | 29 | olive-waves-brown | subtitles films for a living, talks through them for fun
tom.h | Tom Hartley | +61491570156 | en | 40 | fair-cap-blue | if it has wheels I have fallen off it
zuri | Zuri Wanjiru | +254700000126 | en | 24 | deep-curls-black | astronomy student, professional night owl
pavel | Pavel Dvořák | +420600000127 | en | 48 | fair-short-grey-beard | chess in the park, rain or shine
noor | Noor Rahimi | +31600000128 | en | 26 | brown-long-black-glasses | makes maps of places that don’t exist
gabi | Gabriela Rocha | +5511900000129 | pt | 31 | brown-curls-brown | professora de dia, dj de noite
wes | Wes Carter | +12025550130 | en | 19 | tan-cap-red | skate clips and bad puns
chloe | Chloé Bernard | +33639980031 | fr | 28 | fair-bob-brown | pâtissière. oui, encore des éclairs
arjun | Arjun Mehta | +915555500132 | hi,en | 30 | brown-short-black-beard | builds keyboards louder than his opinions
maya | Maya Cohen | +972500000133 | en | 33 | olive-waves-black | trail maps, tahini, tiny notebooks
felix | Felix Brandt | +491713920034 | de | 23 | fair-waves-blond | sammelt Synthesizer und Ausreden
lucia | Lucía Herrera | +525500000135 | es | 46 | tan-bun-grey | abuela joven, jardín viejo
isaac | Isaac Whitlock | +12025550136 | en | 55 | fair-bald-grey-beard | retired ferry captain. ask me about fog
soojin | Soo-jin Han | +821000000137 | ko | 29 | fair-long-brown | 고양이 셋, 화분 서른
emeka | Emeka Obi | +2347000000138 | en | 32 | deep-short-black-glasses | designs posters for bands that don’t exist yet
rosa | Rosa Lindner | +491713920039 | de,en | 61 | fair-bob-grey | Oma mit Rennrad
jamal | Jamal Reyes | +12025550140 | en | 27 | brown-waves-black | cooks for twelve, lives alone
olena | Olena Kovalenko | +380500000141 | en | 34 | fair-bun-blond | violin repairs, loud neighbours welcome
theo | Theo Papadakis | +306900000142 | en | 39 | olive-crop-black-beard | one boat, two cats, no plan
`;

/**
 * Trimming removes the line breaks at both ends, which would otherwise become rows of their own.
 * The cast checks nothing, so a line with too few columns leaves its last fields undefined. If a
 * user name appears twice, the later line replaces the earlier one.
 */
const rows = new Map(
  table
    .trim()
    .split('\n')
    .map((line) => line.split(' | ') as PersonRow)
    .map((row) => [row[0], row]),
);

/** The town's people, from whom random authors, members and followers are chosen. Features add more people. */
export const townPeople: readonly string[] = [...rows.keys()];

/**
 * Shared by all data objects in the process, which works because an id depends on nothing but the
 * user name.
 */
const idCache = new Map<string, string>();

/** Returns a sample person's id. Cached, since sample posts and comments need thousands of ids. */
export function personId(username: string): string {
  const id = idCache.get(username) ?? sampleId('person', username);
  idCache.set(username, id);
  return id;
}

/** Adds a person. Details that are left out are derived from the user name, so that they are the same at each start. */
export function addSamplePerson(data: Data, username: string, details: Partial<Person> = {}): Person {
  // Each property below draws from this generator in the order written, and the draws happen even
  // if `details` replaces the result. A new random property therefore belongs after the existing
  // ones; in between, it would change the later values of all sample people.
  const random = new SeededRandom(username);
  return addPerson(data, {
    id: personId(username),
    username,
    email: `${username}@mail.test`,
    phone: createPhoneNumber(username),
    likes: random.below(9_000),
    views: random.below(90_000),
    isVerified: random.chance(0.15),
    profileImage: `/media/faces/${username}.webp`,
    coverImage: `/media/scenes/${username}/1200x600.webp`,
    createdAt: daysAgo(data, random.between(30, 700)),
    ...details,
  });
}

/** Numbers with 555-01 are reserved for fictional use. */
function createPhoneNumber(username: string): string {
  // A generator of its own, so that making a number doesn't use up draws of addSamplePerson.
  const random = new SeededRandom(`number of ${username}`);
  // The area code lies between 200 and 899 and the last two digits between 10 and 99, so no
  // padding is needed. Draws of 42 and 7 give +12425550117.
  return `+1${200 + random.below(700)}55501${10 + random.below(90)}`;
}

/** Adds people of the town by user name. */
export function addTownPeople(data: Data, usernames = townPeople) {
  for (const name of usernames) {
    // The names must come from the table. People whom features add through addSamplePerson have no
    // row here.
    const [username, fullName, phone, languages, age, face, bio] = requireFound(
      rows.get(name),
      `sample person called ${name}`,
    );
    // What the table knows replaces the derived values, including the image, which would otherwise
    // be looked up by user name. A cell like "es,en" becomes two languages. Email, likes, views
    // and cover image stay derived.
    addSamplePerson(data, username, {
      fullName,
      bio,
      phone,
      age: Number(age),
      languages: languages.split(','),
      profileImage: `/media/faces/${face}.webp`,
    });
  }
}

/** Makes everybody follow a few others. The first people of the list get the most followers. */
export function addSampleFollows(data: Data) {
  // Only people of the table take part, so somebody added by a feature gets no follows here.
  for (const id of townPeople.map(personId)) {
    const random = new SeededRandom(id);
    // Eight is the upper limit. A draw that hits the person themselves is skipped without a
    // replacement, and the same person can be drawn more than once.
    for (let i = 0; i < 8; i++) {
      // The exponent pulls draws towards the start of the list. With 42 people, a draw of 0.5
      // gives 0.33 * 42, so index 13, where an even spread would give 21. The index stays within
      // the list as long as the draw is below 1.
      const other = personId(townPeople[Math.floor(random.next() ** 1.6 * townPeople.length)]!);
      if (other !== id) data.follows.set(id, other, true);
    }
  }
}
