/**
 * Short conversations between five friends, in the format of `addSampleMessages`. "{food}" becomes a random food, and
 * "@2" the name of person 2.
 */
export const kitchenScenes = `
0 who is cooking on {day}?
1 not me. I cooked last time and we don’t talk about it
2 I can do {food}
0 done. {time}?
3 {time} is good, I bring the loud plates

0 left my {thing} at yours, I think
1 it is on the shelf, next to all the other things you left
0 a museum of me
1 free entry on {day}

0 good morning kitchen
1 is it
2 it is! the sun is out, {weather} comes later
3 ☕️

0 does anybody have a {thing} I can borrow?
1 how long
0 until {day}
1 that means forever, but yes | 😂 0 2

0 {food} experiment number {number} | photo bread square
1 that looks almost like food | answers 1
2 I would eat it
3 I would eat it with sauce
0 there is sauce

0 the lift is broken again
1 fourth floor people, we think of you
2 I live on the fourth floor now. send {food}
1 with what, the lift?

0 tickets for {film} go on sale at {time}
1 sitting in front of the screen with my card ready
2 my cat is sitting on my card
0 got FOUR
3 there are five of us
0 got five. I panicked and got six | 🎉 1 2 3 4

0 walk by {place} after work?
1 yes please, my legs have forgotten how
2 I join at the bridge
0 bring a {thing}, it smells like {weather}

0 @2, happy birthday!!! 🎂
1 happy birthday!! you look exactly as old as yesterday
3 happy birthday, cake at {time}, act surprised
2 thank you, I am already acting | ❤️ 0 1 3 4

0 question for everybody: is {food} a soup?
1 no
2 yes
3 it is a salad that gave up
4 I leave this group | 😂 0 1 2 3

0 has anybody seen @3 today?
1 at {place}, arguing with a pigeon
3 the pigeon started it

0 I fixed the tap
1 the one that dripped or the one that sang?
0 the one that dripped
0 the other one sings higher now

0 new shelf is up | photo books | 👍 1 2
1 is it meant to lean
0 the wall leans
2 @3 says it is the wall too

0 what was the name of that place with the {food}?
1 the one by {place}?
0 yes!
1 no idea
2 helpful, thank you

0 train is late, start without me
1 we started an hour ago
2 we kept you some {food}
3 we kept you a photo of some {food} | photo noodles square | 😭 0

0 storm tonight, take the plants in
1 the big one too?
0 especially the big one
1 it has its own chair now | photo jungle

0 can somebody water my basil until {day}?
1 sure
2 last time you killed a cactus | answers 1
1 it was like that when I got there

0 I made a list for the trip | file packing list.pdf
1 why does it say “second {thing}”
0 because of the first {thing}
2 fair

0 I read the whole thread about {film} and now I have opinions
1 keep them
0 the end makes no sense unless the {thing} was never there, which means that the brother knew all along, and then why would he go back to {place} in the rain? I have drawn a diagram. it has colours. if anybody wants to come over I can explain it in under an hour
2 I will bring {food}
1 please don’t ask for the diagram | 😂 2 3

0 🎶🎶
1 what are you listening to
0 my neighbour. {number} times the same song
2 is it good?
0 the first eleven times

0 running late, {number} minutes
1 your minutes or real minutes?
0 …my minutes
1 so an hour

0 look what I found at the flea market | photo cameras square | 😍 1 2
1 does it work?
0 it clicks
2 so does my knee

0 which one for the wall? | photo waves | photo tiles
1 left
2 right
3 left
4 right
0 thank you all, I take neither

0 can I bring somebody on {day}?
1 who 👀
0 a {thing}. I bought a very large {thing}
1 bring it

0 it snowed!!!
1 that is the washing powder factory
0 it snowed washing powder!!!

0 the market has strawberries again
1 HOW MUCH
0 {number} for a box
2 buy me two, I pay you in {food}

0 dinner was wonderful, thank you all
1 come back, you forgot your {thing}
2 and your umbrella
3 and @1
0 keep them | 😂 1 2 3 4

0 does “{time}” mean {time} or after {time}?
1 it means {time}
2 it means after {time}
3 it means whenever @4 has found two shoes

0 I can’t sleep
1 count sheep
0 they are all called {film} now
2 drink something warm
0 that helped, good night kitchen | ❤️ 1 2

0 this circle is all of us: {site}/c/slow%20bread
1 joined
2 they banned the word “easy”, I love them

0 guess where | photo harbour wide
1 {place}?
0 no
2 {place} from behind?
0 yes!! how
2 I know that crane

0 my boss said yes!
1 to what?
0 to fridays!! no more fridays!!
2 🎉🎉🎉
3 so who is cooking on fridays | answers 1

0 anyone up for a match on {day}?
1 I have one good knee
2 together we have a team
0 {place}, {time}, bring knees

0 the dog next door has learned to open the gate
1 good for him
0 he is in my kitchen
2 good for you

0 could you all vote: ❤️ for {food}, 👍 for {food2} | ❤️ 1 2 | 👍 3 4
1 a draw
0 then both
2 democracy works

0 found the key!
1 where
0 in the door
1 on which side
0 outside. since {day}

0 the projector needs a new lamp
1 how much?
0 {number}
2 we could watch the wall and imagine

0 ¿alguien habla español? I need to thank a plumber
1 “muchas gracias, el grifo ya no canta”
0 he laughed. what did I say
1 the truth

0 quiet weekend here
1 same. {food}, a book, {weather}
2 same
3 are we old?
0 we are {food} old

0 I am at the shop, who needs what?
1 milk
2 oats
3 the good {food}
4 patience
0 they are out of patience

0 👍

0 that was the best {day} in a long time
1 it really was | ❤️ 0 2 3 4
2 same again next week?
3 same again for ever

0 look up!! now!!
1 the moon? | photo moon
0 THE MOON
2 I was in the shower, I saw nothing
3 it comes back tomorrow, I asked

0 somebody left a {thing} in the hall with a note: “free to a kind home”
1 are we kind
2 we are a home
0 I carry it up

0 first swim of the year ✅
1 how cold?
0 I can’t feel the question | 😂 1 2 3

0 what time does the museum at {place} close?
1 {time}
0 and what time is it
1 {time} and one minute

0 I spilled {food} on the good table
1 how good is the table now
0 it has character
2 we can turn it round
0 I turned it round. there is old {food} on that side

0 please nobody call me before {time} tomorrow
1 what happens at {time}
0 I wake up, and then I don’t answer either
`;

/**
 * Word lists for the placeholders in the scenes, keyed by the name in braces. Only {site} has no
 * list here and must be supplied separately. Entries have to fit every sentence that uses them:
 * places and films bring their own article ("at {place}"), while things have none ("a very large
 * {thing}"), and all numbers are above one because plurals follow ("{number} minutes"). The food2
 * list shares no entry with food, so a vote between {food} and {food2} always offers two different
 * dishes.
 */
export const kitchenWords: Record<string, string[]> = {
  food: [
    'dumplings',
    'soup',
    'pancakes',
    'lasagne',
    'curry',
    'ramen',
    'tacos',
    'lentils',
    'flatbread',
    'jollof',
    'risotto',
    'pie',
  ],
  food2: ['noodles', 'toast', 'salad', 'pizza', 'more soup'],
  place: [
    'the canal',
    'the old depot',
    'the harbour',
    'the library',
    'the hill',
    'the market hall',
    'the bridge',
    'the pier',
  ],
  day: ['monday', 'tuesday', 'wednesday', 'thursday', 'friday', 'saturday', 'sunday'],
  time: ['six', 'half past six', 'seven', 'eight', 'noon', 'ten', 'a quarter to nine'],
  thing: [
    'ladder',
    'thermos',
    'scarf',
    'drill',
    'lamp',
    'umbrella',
    'blanket',
    'tripod',
    'rice cooker',
    'bike pump',
    'kite',
  ],
  weather: ['rain', 'fog', 'wind', 'thunder', 'a bit of drizzle'],
  film: [
    'the lighthouse one',
    'the train film',
    'the quiet one',
    'the one with the goat',
    'the double feature',
  ],
  number: ['four', 'seven', 'twelve', 'fifteen', 'thirty', 'forty'],
};
