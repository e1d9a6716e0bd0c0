/** Messages of the circles' chats by circle name, for `addSampleMessages`. The numbers mean random members. */
export const circleChatLines: Record<string, string> = {
  'street food': `
    0 the dumpling lady is back on the corner by the station!! | photo noodles | ❤️ 1 2 3 4 | 😍 5
    1 how spicy is “medium” there? asking for my future self
    2 medium is a threat | answers 1 | 😂 0 1 3 5
    3 just had the best arepa of my life out of a car boot
    4 | post photo00001 | later 50
    4 this one is worth the walk
    0 bring cash, the card reader has opinions
    5 who is around on saturday? I want to try the new satay place | later 400
    1 me! 7 pm?
    2 sold out at half past six last week, come early | answers 1`,
  'film cameras': `
    0 scans are in, half the roll is my thumb | photo facade | photo scenes tall | photo tower square
    1 best thumb of the year so far | ❤️ 0 2 3
    2 does anybody still have expired slide film?
    3 the shop on the canal found a whole box from 2004
    4 metering for the shadows changed my life
    4 the short version, since three people asked: point the camera at the darkest place in which you still want to see something, take what the meter says, and then close by two stops. film forgives light, it never forgives dark. I lost four summers to the other way round`,
  'night sky': `
    0 clear from eleven on, the moon sets at midnight
    1 saw four meteors while taking out the bins
    2 is that bright thing over the roofs jupiter?
    3 it is! look for the four tiny dots beside it | answers 1 | 🔭 0 1 2 4
    4 clouds. again. I blame the new telescope
    0 map of dark places, without the very dark ones | file dark places.pdf | later 300
    1 🌌`,
  'slow bread': `
    0 my starter doubled in three hours, should I be afraid
    1 yes
    2 crumb shot tomorrow, it has to cool first. I am being so strong | later 700
    2 | photo bread square | ❤️ 0 1 3 4 5
    3 rye people, how wet is too wet?
    4 if you can pour it, it is a pancake`,
  'city bikes': `
    0 the bridge is closed until thursday, take the tunnel
    1 my chain jumped off in front of the whole café
    2 tool night on wednesday, I bring the stand
    3 found a route home with only one hill!
    1 who goes hungry afterwards: {site}/c/street%20food`,
  'balcony gardens': `
    0 who wants tomato seedlings? I have forty. forty. | photo jungle square
    1 the basil forgave me
    2 slugs on the fourth floor. how.
    3 they take the stairs | answers 1 | 😂 0 1 2 4`,
  'bad puns': `
    0 I used to be a baker but I couldn’t make enough dough
    1 leave.
    2 my calendar’s days are numbered | 👎 0 1 3 4
    3 somebody close this circle`,
  'indie games': `
    0 demo is up! the fishing part is a bit haunted
    1 played it till two, the fish talked back
    0 that is a feature
    2 looking for somebody who draws pixel clouds`,
  'cozy reads': `
    0 page 90 and I already miss everybody in it
    1 vote for next month: lighthouse or library?
    2 lighthouse!
    3 why not a library in a lighthouse | ❤️ 0 1 2`,
  'vinyl sundays': `
    0 side b is criminally good
    1 found it for two coins at the flea market
    2 who brings the spare needle?
    0 that was too many opinions about needles. this chat sleeps until sunday`,
  'fotografía urbana': `
    0 la luz de las seis no perdona | photo facade tall | 🔥 1 2
    1 ¿salida el sábado por el centro?
    2 yo llevo café`,
  'the lindqvist cabin': `
    0 the roof survived the storm
    1 I left soup in the freezer
    2 there is no soup in the freezer
    1 it was good soup`,
};
