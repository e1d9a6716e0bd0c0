import { expect, test } from 'vitest';
import {
  afterOnboardingEvent,
  atLanding,
  type OnboardingEvent,
  type OnboardingScreen,
  type SignedInPerson,
} from './onboardingSteps';

const newcomer = { isMember: false } as const;
const member = { isMember: true, hasPhone: true } as const;
const memberWithoutPhone = { isMember: true, hasPhone: false } as const;
const byDiscord = (isAgePending: boolean) =>
  ({ isMember: true, hasPhone: false, discord: { isAgePending } }) as const;

const getStarted: OnboardingEvent = { type: 'flowChosen', flowType: 'signUp' };
const logIn: OnboardingEvent = { type: 'flowChosen', flowType: 'signIn' };
const settled: OnboardingEvent = { type: 'permissionsSettled' };
const answer = (step: OnboardingScreen, person?: SignedInPerson): OnboardingEvent => ({
  type: 'answered',
  step,
  person,
});

/** What stands in front after each event: a page that answered in vain stays, and one that was left goes on from where it was. */
function walk(events: readonly (OnboardingEvent | 'back')[]) {
  const states = [atLanding];
  const pages = events.map((event) => {
    const before = states.at(-1)!;
    if (event === 'back' || event.type === 'permissionsSettled') states.pop();
    if (event !== 'back') states.push(afterOnboardingEvent(before, event));
    return states.at(-1)!.open.at(-1);
  });
  return { state: states.at(-1)!, pages: pages.join(' ') };
}

test.each<[string, Parameters<typeof walk>[0], string]>([
  [
    'a newcomer sees all steps in their order',
    [
      getStarted,
      answer('methods'),
      answer('permissions'),
      answer('age'),
      answer('phone'),
      answer('codeVerification', newcomer),
      answer('gender'),
      answer('interests'),
      answer('displayName'),
      answer('profilePhotoForm'),
      answer('username'),
      answer('findFriendsSplash'),
      answer('findFriends'),
      answer('inviteFriends'),
      answer('linkRobloxUsername'),
    ],
    'methods permissions age phone codeVerification gender interests displayName profilePhotoForm username ' +
      'findFriendsSplash findFriends inviteFriends linkRobloxUsername main',
  ],
  [
    'a member who began as a newcomer is only asked for permissions',
    [
      getStarted,
      answer('methods'),
      settled,
      answer('age'),
      answer('phone'),
      answer('codeVerification', member),
    ],
    'methods permissions age phone codeVerification permissions',
  ],
  [
    'a newcomer who began as a member signs up',
    [logIn, answer('methods'), answer('phone'), answer('codeVerification', newcomer), settled, answer('age')],
    'methods phone codeVerification permissions age gender',
  ],
  [
    'a member without a number is asked for it, and may skip it',
    [logIn, answer('methods', memberWithoutPhone), { type: 'phoneSkipped' }, settled],
    'methods phone permissions main',
  ],
  [
    'somebody new by Apple or Google still confirms a number',
    [getStarted, answer('methods', newcomer), settled, answer('age'), answer('phone')],
    'methods permissions age phone codeVerification',
  ],
  [
    'Discord: the age, once',
    [logIn, answer('methods', byDiscord(true)), answer('age')],
    'methods age permissions',
  ],
  ['Discord: nothing but permissions', [logIn, answer('methods', byDiscord(false))], 'methods permissions'],
  [
    'the log-in link leaves the methods open',
    [getStarted, { type: 'switchedToSignIn' }, answer('methods')],
    'methods methods phone',
  ],
  [
    'a second tap moves nothing on',
    [getStarted, answer('methods'), answer('methods'), answer('permissions'), answer('permissions')],
    'methods permissions permissions age age',
  ],
  [
    'whoever goes back answers again',
    [
      logIn,
      answer('methods'),
      answer('phone'),
      answer('codeVerification', newcomer),
      settled,
      answer('age'),
      'back',
      'back',
      answer('codeVerification', newcomer),
    ],
    'methods phone codeVerification permissions age gender age codeVerification permissions',
  ],
  [
    'a number that was skipped can be given after all',
    [logIn, answer('methods', memberWithoutPhone), { type: 'phoneSkipped' }, 'back', answer('phone')],
    'methods phone permissions phone codeVerification',
  ],
])('%s', (_, events, pages) => {
  expect(walk(events).pages).toBe(pages);
});

test('nothing leads back behind a session, a name or the splash', () => {
  const openAfter = (...events: OnboardingEvent[]) => walk(events).state.open;
  const toName = [
    answer('methods'),
    settled,
    answer('age'),
    answer('phone'),
    answer('codeVerification', newcomer),
  ];
  const named = [getStarted, ...toName, answer('gender'), answer('interests'), answer('displayName')];
  expect(openAfter(...named)).toEqual(['profilePhotoForm']);
  const registered = [...named, answer('profilePhotoForm'), answer('username')];
  expect(openAfter(...registered)).toEqual(['findFriendsSplash']);
  expect(openAfter(...registered, answer('findFriendsSplash'))).toEqual(['findFriends']);
  expect(openAfter(logIn, answer('methods'), answer('phone'), answer('codeVerification', member))).toEqual([
    'permissions',
  ]);
});
