/** Posts by circle, one per line, in the format of `parseSamplePost`. */
export const fun: Record<string, string> = {
  'bad puns': `
text | I used to be a baker but I couldn't make enough dough
text | my calendar's days are numbered
text yellow | I'd tell you a joke about construction but I'm still working on it
text | the moon is broke. it's down to its last quarter
text blue | I have a fear of lifts. I'm taking steps to avoid them
text | what do you call a sleeping bread? a doze-n rolls
text | I named my dog Five Miles so I can say I walk Five Miles every day
text | parallel lines have so much in common. it's a shame they'll never meet
text red | to whoever stole my dictionary: I'm lost for words
text | my plants hate maths. it gives them square roots
text | I tried to catch fog. mist
text | the camera club is a bit negative lately. let's see how it develops
text purple | a photon checks into a hotel. "any luggage?" "no, I'm travelling light"
text | I only know 25 letters of the alphabet. I don't know y
text | why did the bicycle fall over? two tired
text green | lettuce romaine calm
text | I quit my job at the shoe factory. it was sole-destroying
text | the past, the present and the future walked into a bar. it was tense
text | my friend's bakery burned down. now his business is toast
text | whoever invented the knock-knock joke should get a no bell prize
text yellow | I'm reading a book about anti-gravity. can't put it down
text | velcro. what a rip-off
text | the shovel was a ground-breaking invention
text blue | I stayed up all night wondering where the sun went. then it dawned on me
text | Dear circle. I have been a member for one year. In this year I have lost two friends, one dinner invitation and the respect of my children. I regret nothing. My wife says I should see somebody about it. I said I see somebody every day: it's an eye for an eye, but I'd rather have a pun for a pun. She has left the room. The kettle is on. I'm steaming.
photo donuts | I donut know what to say
photo citrus | when life gives you these, zest up
photo bread | a loaf-ly sunday
photo record | on a roll. well. on a plate
photo cameras | picture this. no, all of these
photo shelves | botany puns? they'll grow on you
photo waves | sea what I did there
photo balloons | this went over everybody's head
photo moon | just a phase
photo pottery | I've gone to pot
photo tulips | two lips are better than one
photo pizza | I had a joke about this but it's too cheesy
photo bike wide | I wheely like her
photo breakfast square | egg-cellent, I'm so sorry
poll bread donuts | which one is a better "dough-main"?
poll moon aurora | which joke goes over your head?
poll pizza citrus | cheesy or fruity?
video balloons | up, up and a weigh
video record | that's how we roll`,

  'indie games': `
photo pixels | jump works. landing doesn't
photo pixels wide | level 3, now with 200 % more clouds
photo pixels square | the hero has a hat now. the hat has a backstory
photo tiles | tileset test, accidentally art
photo pixels tall | "make it taller" they said
photo harbour | reference trip for the fishing part
photo cutouts | what if the whole game looked like this
photo coffee | crunch time (biscuits)
photo moon | the final boss, apparently
photo pixels | found a bug. kept it. it's called Doug
photo night_train | writing dialogue on the last train. everybody in it is on this train
photo waves square | the sea is a texture, the fear is real
photo record | composing the menu music since february
text | demo is up! the fishing part is a bit haunted
text | played it till two. the fish talked back. that's a feature
text yellow | a player has finished my game in four minutes. it took me four years. I'm so proud of them
text | looking for somebody who draws pixel clouds. payment: your name on a cloud
text | deleted 3,000 lines today. best day this year
text blue | tip: let your mum play it. don't help. don't speak. write down every sigh
text | the cat walked over the keyboard and fixed the physics
text | Patch notes 0.3.1: The door opens. The other door also opens. Frogs no longer inherit your inventory. You can pet the lighthouse keeper (he allows it once). Removed the sound that made three testers cry; added a different one. Known issues: the moon is sometimes a cheese. We're not going to fix that.
text | every game needs one room with nothing in it
text green | we have 12 wishlists!! who are you twelve. I love you
text red | it compiles. nobody touch anything. nobody breathe
text | what's the kindest thing a game ever did for you?
text | my game is about a postman who reads the letters. my aunt was a postwoman. she has questions
@minjun text | 전투 음악을 썼는데 자장가가 됐습니다
@arjun text | built a controller out of a bread tin. the A button is warm
@felix text | Der Synthesizer ist kaputt und klingt endlich gut
@aiko text | 茶碗を集めるゲーム、どこかにありませんか
@wes text purple | speedran my own tutorial. lost to my sister
text | controversial: the jump sound IS the game
poll pixels cutouts | art style for the next jam?
poll pixels record | play or listen?
poll moon harbour | where does the story end?
poll tiles waves | wallpaper of the shop level
link tinyarcade.example/frogs pixels | A game about frogs who run a bank | Interest rates, lily pads, and one of the best soundtracks of the spring.
link savepoint.example/essay | The save point as a place of kindness | Why we remember the room with the small blue light.
link jamdiary.example/48 cutouts | 48 hours, 3 strangers, 1 goat | Diary of a game jam that got out of hand.
link pixelbakery.example pixels | How to draw bread in 16 by 16 | Harder than dragons.
video balloons | the parallax!! look at the parallax`,
};
