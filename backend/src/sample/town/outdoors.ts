/** Posts by circle, one per line, in the format of `parseSamplePost`. */
export const outdoors: Record<string, string> = {
  'night sky': `
photo moon | she's early tonight
photo aurora | faint to the eye, loud to the camera. ten seconds, no filter
photo moon square | through the neighbour's telescope, with the neighbour's permission
photo aurora wide | drove north until the coffee was gone
photo moon tall | couldn't decide where to crop
photo cabin | no street lamp for twenty kilometres
photo scenes | right after sunset, jupiter over the second roof
photo aurora panorama | the whole valley went quiet
photo tower | the lighthouse keeper turns to the sea, we turn to the sky
photo night_train | best seat for the meteors: left side, third carriage, lights off
photo moon wide | clouds can be polite too
photo balloons | not a planet, but I'll allow it
photo scenes wide | waited two hours for a comet, got this instead. fine
photo aurora | green again!! wake up!! green!!
text | clear from eleven. the moon sets at midnight. coats, everybody
text purple | reminder that you can see a galaxy from your balcony with no equipment except patience and a neighbour who switches off his lamp
text | I saw four meteors while taking out the bins. I have now taken out the bins six times
text | bought a telescope. it has been cloudy since. you're welcome, farmers
text blue | the light you see tonight left that star before your grandmother was born. say good evening
text | How to find Saturn without an app: look for the one that doesn't twinkle. If it winks at you, it's a star. If it blinks, it's a plane. If it stares, it's Saturn, and it has been staring for a while.
text | my daughter asked who cleans the moon
text | is that bright thing over the roofs a planet or did the hotel change its sign again
text | tonight at the old quarry: red lights only, tea in the big can, and no, Pavel, the dog can't look through it again
text red | whoever drove past the meadow with full beams at 23:14. we know your car now. we are forty people with telescopes
text | 30 seconds of darkness > 30 minutes of photos
text | first time I saw the rings I said a word I can't write here
text green | perseids update: counted 61, fell asleep, counted 2 more in a dream
@zuri text | astronomy exam tomorrow. the sky doesn't care and that's comforting
@yuki text | 今夜の月は、少しだけ近く見える
@liwei text | 站台上看星星，火车晚点也没关系
@ingrid text | Thirty years of weather notes and I still can't promise you a clear saturday.
text | does anybody want to share a thermos and a horizon
poll moon aurora | you can show one of them to somebody who has never looked up
poll aurora night_train | how do you spend a sleepless night?
poll moon cabin | where do we meet on friday?
poll scenes moon | dawn or midnight?
link darkmaps.example/valley aurora | The last dark valley | Seven villages agreed to switch off their lamps at ten. Then the owls came back.
link nakedeye.example/june | What to see in June without a telescope | Three planets, one comet (maybe) and a very good reason to stay up.
link moonpostcards.example moon | Postcards to the moon | A retired postman has been collecting undeliverable mail.
video balloons | landed in a field, got invited for breakfast
video night_train | from the window, stars included`,

  'city bikes': `
photo bike | she's not fast but she's mine
photo bike wide | found this door on the way to another door
photo harbour | 14 km, two ferries, one sandwich
photo scenes | the hill looks small from here. it's lying
photo bike square | new basket day
photo facade | whoever lives on the second floor has cheered at me for three weeks now. thank you
photo cabin | where the map said "shop"
photo tulips wide | detour? I don't know that word
photo bike tall | wall this big, had to
photo night_train | carried her up the stairs, the conductor held the door
photo coffee | halfway. officially
photo tower | headwind there, headwind back. explain
photo tulips | the long way home is a line of tulips
text | found a route home with only one hill! it's a big one
text | bell etiquette: one ring is hello, two rings is careful, three rings is a song
text yellow | my chain jumped off in front of the whole café and they applauded
text | tool night on wednesday. I bring the stand, Tom brings the bolts that were left over last time, nobody asks where from
text | to the driver who stopped in the rain and offered me a lift: I was stubborn, not ungrateful
text | What nobody tells you about cycling to work: you arrive awake, you know every dog by name, you develop a deep personal relationship with one particular traffic light, and your hair is a lost cause. Worth it. Ask me about waterproof socks.
text blue | the bridge opens again on thursday!! bring cake, the workers like carrot
text | a child just overtook me and said "good job"
text red | stolen: one left pedal. JUST the left one. what are you doing out there
text | I fixed the squeak. I miss the squeak
text | if you need air, my pump stands by the blue gate on elm street. help yourself, put it back, pet the cat
text green | tunnel is flooded up to the ankle. I measured with my ankle
text | counting bikes at the crossing for the council tomorrow 7 to 9. please all ride past twice
@mateo.r text | nueve años con la misma bici y todavía descubro ruidos nuevos
@tom.h text | fell off. fine. the bush is not fine
@rosa text | 61 Jahre, 38 km, 2 Stück Kuchen. Das ist mein Tempo
@arjun text | put a mechanical keyboard switch on my bell. it's the loudest thing I own and I own a keyboard
poll bike night_train | it rains, it's late, you're tired
poll tulips harbour | sunday route?
poll bike coffee | why do we really ride?
poll cabin scenes | where should the summer tour end?
link quietroutes.example/east tulips | 32 km without a single traffic light | Three farms, one ferry, and a dog who will escort you for a while.
link helmethair.example | Helmet hair is a personality | A stylist gives up, gloriously.
link bellmuseum.example bike | A museum for bicycle bells | Open on Sundays. You hear it before you see it.
video harbour | break at the quay. legs gone`,

  'the lindqvist cabin': `
photo cabin | still standing
photo cabin wide | somebody repainted the door. who. it's nice
photo aurora | from the jetty, 1 am, in a blanket and one boot
photo coffee | the good cups are back on the good shelf
photo moon | grandpa's chair has the best view again
photo scenes | the lake this morning
photo shelves | I moved the herbs inside. water them or I'll know
text | list for the next one who goes up: matches, salt, a new fuse, patience
text | the mouse is back. we have agreed on the lower shelf
text yellow | there IS soup in the freezer. behind the ice. I was right all along
text | who brought a third waffle iron
text | The roof man came. He says ten more years if we clear the pine needles, five if we don't, and two if uncle Per keeps walking on it to look at birds. I have made a schedule. It's on the fridge. Uncle Per is not on the schedule.
text blue | midsummer: who sleeps where? I call the room with the window that closes
poll cabin aurora | summer week or winter week?
poll breakfast pizza | first evening, nobody wants to cook
link lakeice.example/thickness | Is the ice thick enough? | If you have to ask: no.`,
};
