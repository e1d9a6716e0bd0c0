import { expect, test } from 'vitest';
import {
  afterOnboardingEvent,
  initialFlow,
  type OnboardingEvent,
  type OnboardingScreen,
  type AuthenticationResult,
} from './onboardingFlow';

const newUser = { isMember: false } as const;
const member = { isMember: true, hasPhone: true } as const;
const memberWithoutPhone = { isMember: true, hasPhone: false } as const;
const byDiscord = (isAgePending: boolean) =>
  ({ isMember: true, hasPhone: false, discord: { isAgePending } }) as const;

const getStarted: OnboardingEvent = { type: 'flowChosen', flowType: 'signUp' };
const logIn: OnboardingEvent = { type: 'flowChosen', flowType: 'signIn' };
const settled: OnboardingEvent = { type: 'permissionsSettled' };
const answer = (step: OnboardingScreen, person?: AuthenticationResult): OnboardingEvent => ({
  type: 'answered',
  step,
  person,
});

/** Returns the last state, and the front page after each event. Going back restores the state of the earlier page. */
function walk(events: readonly (OnboardingEvent | 'back')[]) {
  const states = [initialFlow];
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
    'a new user sees all sign-up steps in order',
    [
      getStarted,
      answer('methods'),
      answer('permissions'),
      answer('age'),
      answer('phone'),
      answer('codeVerification', newUser),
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
    'a member who starts with "get started" skips the profile steps',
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
    'a new user who starts with "log in" signs up',
    [logIn, answer('methods'), answer('phone'), answer('codeVerification', newUser), settled, answer('age')],
    'methods phone codeVerification permissions age gender',
  ],
  [
    'a member without a phone number is asked for one, and can skip that',
    [logIn, answer('methods', memberWithoutPhone), { type: 'phoneSkipped' }, settled],
    'methods phone permissions main',
  ],
  [
    'a new Apple or Google user also confirms a phone number',
    [getStarted, answer('methods', newUser), settled, answer('age'), answer('phone')],
    'methods permissions age phone codeVerification',
  ],
  [
    'a Discord user without an age is asked for it, then for permissions',
    [logIn, answer('methods', byDiscord(true)), answer('age')],
    'methods age permissions',
  ],
  [
    'a Discord user with an age is only asked for permissions',
    [logIn, answer('methods', byDiscord(false))],
    'methods permissions',
  ],
  [
    'the log-in link keeps the page with the sign-in methods open',
    [getStarted, { type: 'switchedToSignIn' }, answer('methods')],
    'methods methods phone',
  ],
  [
    'a second tap is ignored',
    [getStarted, answer('methods'), answer('methods'), answer('permissions'), answer('permissions')],
    'methods permissions permissions age age',
  ],
  [
    'after going back, a page can be answered again',
    [
      logIn,
      answer('methods'),
      answer('phone'),
      answer('codeVerification', newUser),
      settled,
      answer('age'),
      'back',
      'back',
      answer('codeVerification', newUser),
    ],
    'methods phone codeVerification permissions age gender age codeVerification permissions',
  ],
  [
    'a skipped phone number can be entered after going back',
    [logIn, answer('methods', memberWithoutPhone), { type: 'phoneSkipped' }, 'back', answer('phone')],
    'methods phone permissions phone codeVerification',
  ],
])('%s', (_, events, pages) => {
  expect(walk(events).pages).toBe(pages);
});

test('users cannot go back past the sign-in, their names or the splash page', () => {
  const openAfter = (...events: OnboardingEvent[]) => walk(events).state.open;
  const toName = [
    answer('methods'),
    settled,
    answer('age'),
    answer('phone'),
    answer('codeVerification', newUser),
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
