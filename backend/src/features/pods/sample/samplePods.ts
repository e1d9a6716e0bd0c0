/*
 * Fills the data with sample pods from a text table. The name of a pod determines its id and seeds
 * its random numbers, while its position in the table determines its age and whether it runs in
 * "street food". The circles have to exist beforehand, because the scenario picks from those it
 * finds in the data.
 */
import { SeededRandom } from '../../../SeededRandom.ts';
import { daysAgo } from '../../../sample/ago.ts';
import { circleId } from '../../../sample/circles.ts';
import type { Scenario } from '../../../sample/Scenario.ts';
import { sampleId } from '../../../sample/sampleId.ts';
import { addPod } from '../pods.ts';

/** Newest first: name | owner | tags | votes | subject of the picture | description */
const table = `
soup roulette | Ladle Works | fun,game | 999 | noodles | spins once, and everybody cooks what it says
who ate what | Ladle Works | social,utility | 412 | breakfast | a shared table of last nights, with ratings nobody asked for
quiet hour | Small Hours | moderation,utility | 88 | moon | slows the chat down after midnight, politely
pixel mural | Odd Corner | art,game | 1730 | pixels | one wall, one pixel each an hour. what will you draw together?
tiny oracle | Small Hours | fun | 267 | aurora | asks for a question, answers another one
song chain | Backbeat | music,game | 640 | record | name a song that begins with the last word of the one before
the long poem | Paper Boat | writing | 154 | books | a poem that grows by one line a day, written by whoever is up first
weather bets | Odd Corner | game,gaming | 73 | balloons | points for whoever guesses tomorrow best
caption this | Laugh Track | meme,funny | 2210 | donuts | a picture every morning, the best caption wins at night
polite bouncer | Door Two | moderation | 531 | facade | greets newcomers, and asks them to read the rules aloud
sketch swap | Paper Boat | art,social | 318 | cutouts | draw half a picture, somebody else draws the rest
route finder | Door Two | utility | 45 | bike | the flattest way between two members
dance floor | Backbeat | kpop,music | 890 | scenes | learn eight counts a day, show them if you dare
guild hall | Twelve Sided | roleplay,game | 1204 | tower | characters, quests and a tavern that never closes
rumour mill | Twelve Sided | roleplay,chat | 96 | night_train | tells everybody a different half of the story
plant doctor | Windowsill | utility | 377 | jungle | show it a leaf, get a second opinion
film night | Backbeat | social | 205 | cameras | finds the one film that nobody has a veto against
pull simulator | Twelve Sided | gacha,anime | 1466 | tiles | all of the thrill, none of the cost
team builder | Twelve Sided | genshin impact,gaming | 702 | harbour | four heroes that suit what you have, and each other
obby of the day | Odd Corner | roblox,game | 1888 | cabin | a new course each day, and a table of the fastest
colour thief | Paper Boat | art,utility | 129 | tulips | takes the palette out of any picture
word garden | Paper Boat | writing,game | 61 | bread | plant a word, see what others grow from it
slow quiz | Small Hours | fun,social | 83 | coffee | one question a day, no clock, no prize
lost and found | Door Two | utility,social | 17 | shelves | for scarves, umbrellas and the odd friendship
reaction duel | Laugh Track | funny,meme | 455 | citrus | two people, one topic, three pictures each
bread clock | Ladle Works | utility | 240 | bread | wakes you up when the dough is ready
chat recap | Small Hours | chat,utility | 1011 | waves | what you missed, in five lines and without the gossip
panel by panel | Paper Boat | anime,art | 366 | pottery | a comic that the whole circle draws
mic check | Backbeat | music,chat | 52 | record | finds a time at which nobody’s neighbours mind
secret gardener | Windowsill | social,fun | 190 | tulips | draws who sends a postcard to whom
`;

/**
 * The id depends only on the name, so pods that both have the tag "game" share one tag, and
 * searching for it finds them all.
 */
const tagOf = (name: string) => ({ id: sampleId('pod tag', name), name });

/**
 * Tests use this to address a pod by its name, so it has to match the id that addSamplePods
 * stores.
 */
export const podId = (name: string) => sampleId('pod', name);

/** The first two pods always run in "street food". The other circles have a random selection. */
export const addSamplePods: Scenario = ({ data }) => {
  const streetFood = circleId('street food');
  // "street food" is left out of the random selection, so that later pods never end up there by
  // chance. The tests need this, since they add the mural to it themselves.
  const others = [...data.circles.keys()].filter((id) => id !== streetFood);
  // Trimming removes the line breaks at both ends of the table, which would otherwise become pods
  // without a name. Moving a row changes its date, and moving one into or out of the first two
  // also changes its circles.
  for (const [i, row] of table.trim().split('\n').entries()) {
    const [name = '', owner = '', tags = '', votes, subject, description] = row.split(' | ');
    // Every pod has its own generator, so adding or removing a row doesn't change the random
    // numbers of the others. Within a pod, the order of the calls matters: reviews, rating, then
    // one draw for each circle.
    const random = new SeededRandom(`pod ${name}`);
    // Pods are nine days apart: the first is 2 days old, the fourth 2 + 9 * 3 = 29, and the last
    // of the thirty 263. Ratings are drawn in tenths, so a 43 becomes 4.3 and the range is 3.0 to
    // 5.0. Each of the other circles has a chance of 8 percent to get the pod.
    addPod(data, {
      id: podId(name),
      name,
      description,
      imageUrl: `/media/${subject}/${encodeURIComponent(name)}/400x400.webp`,
      tags: tags.split(',').map(tagOf),
      owner: { id: sampleId('pod owner', owner), name: owner },
      createdAt: daysAgo(data, 2 + 9 * i),
      anonymousVotes: Number(votes),
      reviews: random.below(90),
      avgRating: Math.round(random.between(30, 50)) / 10,
      circles: new Set([...(i < 2 ? [streetFood] : []), ...others.filter(() => random.chance(0.08))]),
    });
  }
};
