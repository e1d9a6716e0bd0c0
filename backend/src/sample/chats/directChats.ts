import type { SampleChat } from './addSampleMessages.ts';

/** Direct chats. Ann has enough of them for more than one page. */
export const directChats: SampleChat[] = [
  {
    usernames: ['ann', 'ben'],
    unread: 2,
    lastMinutesAgo: 6,
    lines: `
      0 did the loaf survive the train?
      1 it arrived as crumbs, I ate it with a spoon
      0 so… a success
      1 ten out of ten. next time I bring a box
      1 are you coming on saturday?
      1 cleo says she has a spare ticket`,
  },
  {
    usernames: ['ann', 'cleo'],
    unread: 1,
    lastMinutesAgo: 190,
    lines: `
      1 I need a photo of a moon. not the moon. a moon
      0 how big
      1 emotionally or in metres?
      0 sending you three, pick the sad one
      0 | photo scenes | photo scenes | photo scenes tall
      1 the sad one is perfect, thank you!! | answers 1 | ❤️ 0
      0 | glitter | later 40
      1 I am covered in it. my DESK is covered in it
      1 so. the moon is done. it is four metres wide and made of cardboard, eleven bike lamps and a shower curtain, and when you switch it on the whole hall goes quiet. I sat under it for an hour yesterday and thought about my grandmother, who never believed anybody had been up there. I think she would have believed this one | later 600`,
  },
  {
    usernames: ['ann', 'yuki'],
    unread: 0,
    lastMinutesAgo: 2_900,
    lines: `
      0 is the shop with the old lenses still open?
      1 yes! until seven. ask for the drawer
      0 the drawer?
      1 you will know
      0 I know now. I own a drawer’s worth of lenses | photo cameras wide | 😂 1 | later 300
      1 ようこそ、沼へ
      0 what does that mean?
      1 “welcome to the swamp”`,
  },
  {
    usernames: ['ann', 'oscar'],
    unread: 0,
    lastMinutesAgo: 11_000,
    lines: `
      1 found chanterelles, can’t say where | photo jungle | 😮 0
      0 you never say where
      1 and I never will
      0 not even a region? | answers 2
      1 europe`,
  },
  {
    usernames: ['ann', 'freya'],
    unread: 0,
    lastMinutesAgo: 410,
    lines: `
      1 come and see this place, there is room for you | invites night sky
      0 is it the one with the telescope man?
      1 it is ALL telescope men. and me
      0 I am in | 🎉 1
      1 🌌🌠`,
  },
  {
    usernames: ['ann', 'marcus'],
    unread: 0,
    lastMinutesAgo: 720,
    lines: `
      1 | post photo00001
      0 the noodle place!! he went without us
      1 unforgivable. thursday?
      0 thursday
      1 here is the menu, so that you can decide before we get there this time | file menu.pdf
      0 I feel seen`,
  },
  {
    usernames: ['ann', 'mateo.r'],
    unread: 0,
    lastMinutesAgo: 1_300,
    lines: `
      1 ¿llegaste bien?
      0 sí! el tren salió tarde, pero llegó contento
      1 los trenes aquí siempre llegan contentos, nunca a tiempo | 😂 0
      0 gracias por el paseo. mis piernas no te hablan
      1 dales hielo y una disculpa`,
  },
  {
    usernames: ['ann', 'priya'],
    unread: 0,
    lastMinutesAgo: 1_900,
    lines: `
      0 my fern is doing a thing | photo jungle square
      1 what kind of thing
      0 a brown thing
      1 water it less
      0 I water it never
      1 water it more | ❤️ 0`,
  },
  {
    usernames: ['ann', 'jonas'],
    unread: 0,
    lastMinutesAgo: 2_400,
    lines: `
      1 dein regal ist fertig. es steht fast gerade
      0 fast?
      1 das haus ist schief, nicht das regal
      0 ich hole es am samstag, mit ben und seinem anhänger
      1 bring kuchen mit, dann trage ich auch`,
  },
  {
    usernames: ['ann', 'amara'],
    unread: 0,
    lastMinutesAgo: 3_300,
    lines: `
      0 where are you this week?
      1 lisbon! the pastries are a personal attack
      1 | photo breakfast | photo coffee square | ❤️ 0
      0 bring me one
      1 it will be crumbs
      0 ben eats crumbs with a spoon, we have a system`,
  },
  {
    usernames: ['ann', 'leo_f'],
    unread: 0,
    lastMinutesAgo: 4_200,
    lines: `
      1 j’ai ton livre à la boutique
      0 merci! c’est une fin heureuse?
      1 j’ai lu la dernière page
      1 je ne dirai rien
      1 prends des mouchoirs`,
  },
  {
    usernames: ['ann', 'sofia'],
    unread: 0,
    lastMinutesAgo: 5_000,
    lines: `
      1 ondas pequenas hoje, perfeitas para principiantes 😉
      0 I only understood “small” and the smile
      1 that is all you need. six o’clock
      0 in the morning?!
      1 the sea doesn’t sleep in`,
  },
  {
    usernames: ['ann', 'minjun'],
    unread: 0,
    lastMinutesAgo: 5_900,
    lines: `
      1 새 노래 들어봤어요?
      0 three times! the part with the kettle is great
      1 그거 주전자 아니에요
      1 it is a very expensive synthesizer
      0 it is a very expensive kettle | 😂 1`,
  },
  {
    usernames: ['ann', 'nino'],
    unread: 0,
    lastMinutesAgo: 6_800,
    lines: `
      1 გამარჯობა! when do you visit?
      0 may? is there still khachapuri in may
      1 there is always khachapuri
      1 | photo pizza | 😍 0
      0 booking now`,
  },
  {
    usernames: ['ann', 'liwei'],
    unread: 0,
    lastMinutesAgo: 8_000,
    lines: `
      1 今天看到了第四十七个火车站
      0 how was it?
      1 很小，很美。只有一只猫
      0 a cat station master?
      1 是的，它很严格`,
  },
  {
    usernames: ['ann', 'tala'],
    unread: 0,
    lastMinutesAgo: 9_100,
    lines: `
      1 karaoke sa biyernes! kasama ka?
      0 I sing like a door
      1 doors are welcome
      0 then yes
      1 🎤🎤🎤`,
  },
  {
    usernames: ['ann', 'hana'],
    unread: 0,
    lastMinutesAgo: 12_500,
    lines: `
      1 I noticed your stairs
      0 and?
      1 we should talk
      0 are they bad
      1 they are brave`,
  },
  {
    usernames: ['ann', 'dario'],
    unread: 0,
    lastMinutesAgo: 14_000,
    lines: `
      0 your postcard came! it took five months
      1 which one? I sent four
      0 the one with the goat
      1 that was the first
      0 I can’t wait for the others | ❤️ 1`,
  },
  {
    usernames: ['ann', 'kofi'],
    unread: 0,
    lastMinutesAgo: 16_200,
    lines: `
      1 my class wants to know how far you can throw a camera
      0 tell them I have never thrown one
      1 they have seen the video
      0 four metres`,
  },
  {
    usernames: ['ann', 'ingrid'],
    unread: 0,
    lastMinutesAgo: 18_000,
    lines: `
      1 Storm on Sunday. Bring the plants in.
      0 how sure are you?
      1 Thirty years sure.
      0 they are in | 👍 1`,
  },
  {
    usernames: ['ann', 'elif'],
    unread: 0,
    lastMinutesAgo: 21_000,
    lines: `
      1 how would you say “he swallowed his tongue” in three words, it has to fit
      0 he went quiet
      1 you are hired`,
  },
  {
    usernames: ['ann', 'tom.h'],
    unread: 0,
    lastMinutesAgo: 25_000,
    lines: `
      1 the unicycle is for sale
      0 what happened
      1 gravity`,
  },
  {
    usernames: ['ben', 'kofi'],
    unread: 0,
    lastMinutesAgo: 75,
    lines: `
      0 sunday, ten kilometres?
      1 eight and pancakes
      0 deal`,
  },
  {
    usernames: ['ben', 'amara'],
    unread: 3,
    lastMinutesAgo: 22,
    lines: `
      1 you have to try the suya place
      1 I mean today
      1 ben`,
  },
];
