/*
 * Defines the group chats as plain data. `addSampleChats` turns each entry into a chat, and
 * `findSampleChat` looks entries up by their user names. The order of `usernames` carries meaning:
 * it decides which person a digit in `lines` refers to, whose messages count as unread, and which
 * id the chat gets. Two entries with the same names in the same order would get the same id.
 */
import type { SampleChat } from './addSampleMessages.ts';

/**
 * Replies count backwards, so a line inserted in between changes their target: "answers 14" in the
 * fifteenth line of "weekend plans" means its first line. Times are also counted back from the
 * end. That chat has 14 pauses, one of 1500 minutes and 13 of the default 3, so it begins 1539
 * minutes before its last message, which is 260 minutes old.
 */
export const groupChats: SampleChat[] = [
  // Contains every kind of message once. Tests rely on this.
  {
    usernames: ['ann', 'ben', 'cleo'],
    name: 'weekend plans',
    unread: 0,
    lastMinutesAgo: 260,
    lines: `
      0 so, saturday?
      1 I have a plan. it starts at the market, because every plan of mine starts at the market, then we walk along the canal until somebody complains (cleo), then we sit down, then we eat again. there may be a boat. I know a man with a boat. he hasn’t said yes, but he hasn’t said no since tuesday either, and when I asked again he laughed in a friendly way
      2 I never complain | answers 1 | 😂 0 1
      0 🎉🎉
      0 | photo noodles | later 1500
      1 | photo harbour | photo bread square
      2 the whole afternoon | photo scenes wide | photo facade | photo noodles | photo donuts square | photo moon | photo harbour | photo coffee | photo tower tall
      1 | video harbour
      2 | file boat rules.pdf
      0 this is where we found it: {site}/c/street%20food | ❤️ 1 2 | 👍 0
      1 | post photo00001
      2 and this one is gone | post gone000001
      1 | invites vinyl sundays
      2 | glitter
      0 same again next week? | answers 14`,
  },
  {
    usernames: ['ann', 'ben', 'hana', 'freya'],
    name: 'sunday swim',
    unread: 2,
    lastMinutesAgo: 48,
    lines: `
      0 shall we swim through the winter? asking for three friends | later 9000
      2 who are these friends
      0 you. you are the friends
      3 YES | 🔥 0 1
      1 I have a towel the size of a tent
      3 | video harbour | later 1500
      3 this was six this morning. nobody else. just me and one very judgemental swan
      2 the swan is right | answers 2 | 😂 0 1 3
      0 | photo scenes wide | photo harbour | photo scenes | photo facade | photo scenes | photo harbour | photo scenes square | photo coffee
      0 everything from last sunday, also the coffee
      1 here is the plan with tides, parking and who brings what | file winter swimming.pdf | 👍 0 2 3
      3 more of us are over there, if you like cold water and long sentences: {site}/c/night%20sky
      3 water is at fourteen degrees, basically a bath | later 2000
      2 that is not a bath | answers 1 | 👍 1
      1 I will hold the towels. somebody has to | ❤️ 3
      0 nine o’clock at the pier?
      3 nine! bring something hot to drink
      2 who has the big thermos?`,
  },
  {
    usernames: ['ann', 'cleo', 'marcus'],
    unread: 0,
    lastMinutesAgo: 1_500,
    lines: `
      2 got the projector working
      1 finally! film night is real | 🎉 0 2
      0 I bring popcorn and low expectations
      2 three films, vote with a reaction. first: the one with the lighthouse | ❤️ 0 1
      2 second: the one with the other lighthouse | 👍 0
      2 third: the sea, two hours, no lighthouse | 🤔 0 1
      1 lighthouse one it is`,
  },
];
