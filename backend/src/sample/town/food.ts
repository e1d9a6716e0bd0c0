/** Posts by circle, one per line, in the format of `parseSamplePost`. */
export const food: Record<string, string> = {
  'street food': `
photo noodles | extra egg. always extra egg
photo pizza | eaten standing, as intended
photo noodles wide | two bowls, one of them was for a friend. the friend was late
photo donuts square | box of twelve, for "the office"
photo coffee | the cart by the station does hearts now
photo facade tall | somewhere behind the third window somebody is frying garlic and I want to be their friend
photo harbour | fish rolls, boats, no plans
photo citrus square | the juice man let me choose
photo night_train wide | took the last train for a flatbread. would do it again
photo breakfast | truck stop breakfast, 4 coins, 10 out of 10
photo pizza square | asked for "a bit of basil"
photo noodles tall | I queued 40 minutes and I would like everyone to know
photo coffee wide | one for me, one for the person who saves the table
photo donuts | they had a new colour
photo scenes wide | view from the dumpling steps, right before the rain
text | rule one of the night market: eat first, take the photo second. I broke it and my noodles got cold. learn from me
text | the samosa stand has moved three metres to the left and half the town is lost
text yellow | what is the best thing you ever ate standing up?
text | I asked the satay man for his secret. he said "charcoal". I said what else. he said "more charcoal"
text | petition to make the arepa car an official monument
text blue | if you hear a bell at the corner of mill street: run. it's the ice cream bike
text | somebody left an umbrella at the soup stall. it has ducks on it. it's mine now unless you can describe the ducks
text | today a stranger shared his table with me, then his chilli oil, then his opinions about trains. lovely evening
text red | medium is a threat. medium is a threat. medium is a threat.
text | Small guide for people who are new here, because I was new last year and cried into a taco: 1) cash 2) napkins, more than you think 3) the short queue is short for a reason 4) say thank you in the cook's language, you get a bigger portion and, more importantly, a smile.
text | grandma on stall 9 doesn't do menus. you sit down, she looks at you, you get what you need
text | is anyone going on sunday? I need a second stomach
text green | they finally have a vegetarian dumpling and it's better than the other one. don't tell my uncle
text | I have eaten at every stall of the north row. took me eleven weeks. ask me anything
@amara text | lagos tip: if the suya seller asks how many sticks, the answer is "yes"
@tala text | isaw sa kanto, bente lang, tapos karaoke. perfect na gabi
@mateo.r text | tacos de canasta a las ocho de la mañana: el único motivo para madrugar
@minjun text | 떡볶이는 원래 서서 먹는 음식입니다
poll noodles pizza | last meal before a long trip?
poll coffee donuts | you have exactly three coins left
poll pizza breakfast | acceptable at 7 in the morning
poll citrus coffee | how do you survive the afternoon?
poll noodles breakfast | what heals you after a bad day?
link streetplates.example/cards noodles | Twelve plates worth a detour | A reader walked the whole river with a fork in her pocket. Here is her list.
link cartwheels.example/bell | Why the ice cream bike has two bells | One is for children. The other one is a longer story.
link kitchenhistory.example/skewers facade | A short history of food on sticks | From harbour workers to picnics: how we learned to eat with one hand.
link spicescale.example coffee | How hot is medium? | We asked forty cooks. We got forty-one answers.
video harbour | fish roll o'clock
video night_train | on my way. save me a dumpling`,

  'slow bread': `
photo bread | first ear!! look at it!!
photo bread square | 78 % water, 100 % fear
photo breakfast | toast is just bread that went through something
photo bread wide | twins. one for the neighbours
photo coffee | waiting for it to cool. being very strong
photo bread tall | I only wanted to bake one
photo donuts square | leftover dough said: let me be beautiful
photo bread | rye, 3 days, flat as a hat, tastes wonderful
photo pottery wide | where the starters live. the blue one bites
photo breakfast wide | sunday
photo bread | baked at 4 am because the baby was up anyway
photo cabin | wood oven weekend. eyebrows mostly intact
photo pizza | the dough was for bread. I'm weak
photo bread square | scored it like a leaf, it opened like a door
text | my starter is called Clint Yeastwood and he is having a slow week
text | I dropped the loaf, it dropped the floor
text yellow | the crumb is a horoscope: everybody sees what they want
text | what I learned in a year: colder water, longer wait, less talking about it at dinner
text | does anyone else apologise to the dough
text | Day one: flour and water. Day three: smells of old socks. Day five: smells of apples. Day seven: it climbed out of the jar, crossed the shelf and is now, as far as I can tell, in charge of the kitchen. We have agreed on terms. It gets fed at eight and I may keep using the sink.
text blue | bread is 90 % waiting and 10 % butter
text | took a loaf to my new neighbours. they gave me back the plate with baklava on it. I think this is how civilisation started
text | why does every recipe say "until it feels right". it feels right from the start. that's why I'm doing this
text | to whoever told me to put ice in the oven: thank you, and also, my oven is crying
text green | my bakery closed, so now I am the bakery
text | weighing salt on a scale for letters. works fine, the bread is slightly more expensive to send
@chloe text | le secret des éclairs ? la patience. le secret de la patience ? d'autres éclairs
@jonas text | Sauerteig Tag 9. Er hat jetzt einen Namen und eine eigene Meinung
@rosa text purple | Meine Mutter hat nie etwas abgewogen. Ich wiege alles ab und es schmeckt nicht halb so gut
@nino text | პური ცხელია, ლოდინი შეუძლებელია
@ben text | ran 12 km with a loaf in the backpack. it arrived. I didn't, not really
text | opened the oven too early and it sighed at me
text | unpopular: the end piece is the best piece, that's why I live alone
poll bread breakfast | fresh or toasted?
poll bread pizza | same dough, who wins?
poll coffee bread | what do you smell first on a good morning?
poll donuts bread | leftover dough becomes
link slowloaf.example/crumb bread | Reading a crumb without embarrassing yourself | What the holes say, what they don't, and when to keep quiet and bring jam.
link flourmill.example/night | The mill that only runs at night | The river is stronger when the town sleeps. So is the miller.
link oldstarter.example/1974 pottery | This starter has been alive since 1974 | It has moved house nine times and survived two divorces.
link breadletters.example coffee | Letters to a young baker | "Dear Tom, it is supposed to stick."`,
};
