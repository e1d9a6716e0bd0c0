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
const permissionsSettled: OnboardingEvent = { type: 'permissionsSettled' };
const stepCompleted = (step: OnboardingScreen, signInResult?: AuthenticationResult): OnboardingEvent => ({
  type: 'answered',
  step,
  signInResult,
});

/** Returns the last state, and the front page after each event. Going back restores the state of the earlier page. */
function runFlow(events: readonly (OnboardingEvent | 'back')[]) {
  const states = [initialFlow];
  const pages = events.map((event) => {
    const before = states.at(-1)!;
    if (event === 'back' || event.type === 'permissionsSettled') states.pop();
    if (event !== 'back') states.push(afterOnboardingEvent(before, event));
    return states.at(-1)!.open.at(-1);
  });
  return { state: states.at(-1)!, pages: pages.join(' ') };
}

test.each<[string, Parameters<typeof runFlow>[0], string]>([
  [
    'a new user sees all sign-up steps in order',
    [
      getStarted,
      stepCompleted('methods'),
      stepCompleted('permissions'),
      stepCompleted('age'),
      stepCompleted('phone'),
      stepCompleted('codeVerification', newUser),
      stepCompleted('gender'),
      stepCompleted('interests'),
      stepCompleted('displayName'),
      stepCompleted('profilePhotoForm'),
      stepCompleted('username'),
      stepCompleted('findFriendsSplash'),
      stepCompleted('findFriends'),
      stepCompleted('inviteFriends'),
      stepCompleted('linkRobloxUsername'),
    ],
    'methods permissions age phone codeVerification gender interests displayName profilePhotoForm username ' +
      'findFriendsSplash findFriends inviteFriends linkRobloxUsername main',
  ],
  [
    'a member who starts with "get started" skips the profile steps',
    [
      getStarted,
      stepCompleted('methods'),
      permissionsSettled,
      stepCompleted('age'),
      stepCompleted('phone'),
      stepCompleted('codeVerification', member),
    ],
    'methods permissions age phone codeVerification permissions',
  ],
  [
    'a new user who starts with "log in" signs up',
    [
      logIn,
      stepCompleted('methods'),
      stepCompleted('phone'),
      stepCompleted('codeVerification', newUser),
      permissionsSettled,
      stepCompleted('age'),
    ],
    'methods phone codeVerification permissions age gender',
  ],
  [
    'a member without a phone number is asked for one, and can skip that',
    [logIn, stepCompleted('methods', memberWithoutPhone), { type: 'phoneSkipped' }, permissionsSettled],
    'methods phone permissions main',
  ],
  [
    'a new Apple or Google user also confirms a phone number',
    [
      getStarted,
      stepCompleted('methods', newUser),
      permissionsSettled,
      stepCompleted('age'),
      stepCompleted('phone'),
    ],
    'methods permissions age phone codeVerification',
  ],
  [
    'a Discord user without an age is asked for it, then for permissions',
    [logIn, stepCompleted('methods', byDiscord(true)), stepCompleted('age')],
    'methods age permissions',
  ],
  [
    'a Discord user with an age is only asked for permissions',
    [logIn, stepCompleted('methods', byDiscord(false))],
    'methods permissions',
  ],
  [
    'the log-in link keeps the page with the sign-in methods open',
    [getStarted, { type: 'switchedToSignIn' }, stepCompleted('methods')],
    'methods methods phone',
  ],
  [
    'a second tap is ignored',
    [
      getStarted,
      stepCompleted('methods'),
      stepCompleted('methods'),
      stepCompleted('permissions'),
      stepCompleted('permissions'),
    ],
    'methods permissions permissions age age',
  ],
  [
    'after going back, a page can be answered again',
    [
      logIn,
      stepCompleted('methods'),
      stepCompleted('phone'),
      stepCompleted('codeVerification', newUser),
      permissionsSettled,
      stepCompleted('age'),
      'back',
      'back',
      stepCompleted('codeVerification', newUser),
    ],
    'methods phone codeVerification permissions age gender age codeVerification permissions',
  ],
  [
    'a skipped phone number can be entered after going back',
    [
      logIn,
      stepCompleted('methods', memberWithoutPhone),
      { type: 'phoneSkipped' },
      'back',
      stepCompleted('phone'),
    ],
    'methods phone permissions phone codeVerification',
  ],
])('%s', (_, events, pages) => {
  expect(runFlow(events).pages).toBe(pages);
});

test('users cannot go back past the sign-in, their names or the splash page', () => {
  const openAfter = (...events: OnboardingEvent[]) => runFlow(events).state.open;
  const stepsToGender = [
    stepCompleted('methods'),
    permissionsSettled,
    stepCompleted('age'),
    stepCompleted('phone'),
    stepCompleted('codeVerification', newUser),
  ];
  const stepsToPhoto = [
    getStarted,
    ...stepsToGender,
    stepCompleted('gender'),
    stepCompleted('interests'),
    stepCompleted('displayName'),
  ];
  expect(openAfter(...stepsToPhoto)).toEqual(['profilePhotoForm']);
  const stepsToSplash = [...stepsToPhoto, stepCompleted('profilePhotoForm'), stepCompleted('username')];
  expect(openAfter(...stepsToSplash)).toEqual(['findFriendsSplash']);
  expect(openAfter(...stepsToSplash, stepCompleted('findFriendsSplash'))).toEqual(['findFriends']);
  expect(
    openAfter(
      logIn,
      stepCompleted('methods'),
      stepCompleted('phone'),
      stepCompleted('codeVerification', member),
    ),
  ).toEqual(['permissions']);
});
