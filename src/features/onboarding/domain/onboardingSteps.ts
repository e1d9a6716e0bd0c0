/** The pages on the way in, from the choice how to sign in to the main page. */
export type OnboardingScreen =
  | 'methods'
  | 'phone'
  | 'codeVerification'
  | 'permissions'
  | 'age'
  | 'gender'
  | 'interests'
  | 'displayName'
  | 'profilePhotoForm'
  | 'username'
  | 'findFriendsSplash'
  | 'findFriends'
  | 'inviteFriends'
  | 'linkRobloxUsername'
  | 'language';

export type OnboardingFlowType = 'none' | 'discord' | 'signUp' | 'signIn';

/** Where somebody is on the way in, and what comes then. */
export interface OnboardingSteps {
  readonly flowType: OnboardingFlowType;
  /** The pages that one can go back to, the one in front at the end. All roads begin at "landing" and end at "main". */
  readonly open: readonly (OnboardingScreen | 'landing' | 'main')[];
  /** Still to come. */
  readonly steps: readonly OnboardingScreen[];
}

/** Who has just signed in: a member has a session by now, a newcomer has only proven who they are. */
export type SignedInPerson =
  | { readonly isMember: false }
  | {
      readonly isMember: true;
      readonly hasPhone: boolean;
      /** Their account was made by Discord, which doesn't tell the age. */
      readonly discord?: { readonly isAgePending: boolean };
    };

export type OnboardingEvent =
  | { readonly type: 'flowChosen'; readonly flowType: OnboardingFlowType }
  /** On the page with the methods, which stays. */
  | { readonly type: 'switchedToSignIn' }
  | { readonly type: 'answered'; readonly step: OnboardingScreen; readonly person?: SignedInPerson }
  | { readonly type: 'phoneSkipped' }
  /** There is nothing left to ask for, so this page isn't even opened. */
  | { readonly type: 'permissionsSettled' };

const stepsOf: Record<OnboardingFlowType, readonly OnboardingScreen[]> = {
  none: [],
  discord: ['age', 'gender', 'permissions'],
  signUp: [
    'methods',
    'permissions',
    'age',
    'phone',
    'codeVerification',
    'gender',
    'interests',
    'displayName',
    'profilePhotoForm',
    'username',
    'findFriendsSplash',
    'findFriends',
    'inviteFriends',
    'linkRobloxUsername',
  ],
  signIn: ['methods', 'phone', 'codeVerification', 'permissions'],
};

const phoneSteps = ['phone', 'codeVerification'] as const;
const identitySteps = ['methods', ...phoneSteps] as const;
/** What was answered there is settled: nothing leads back behind them. */
const stepsWithoutReturn = new Set<OnboardingScreen>(['displayName', 'username', 'linkRobloxUsername']);

export const atLanding: OnboardingSteps = { flowType: 'none', open: ['landing'], steps: [] };

export const frontOf = ({ open }: OnboardingSteps) => open.at(-1);

/** The whole road: what happened leads from one state to the next. What comes too late changes nothing. */
export function afterOnboardingEvent(state: OnboardingSteps, event: OnboardingEvent): OnboardingSteps {
  switch (event.type) {
    case 'flowChosen':
      return frontOf(state) === 'landing'
        ? advance({ ...onboardingSteps(event.flowType), open: state.open })
        : state;
    case 'switchedToSignIn':
      return { ...state, ...onboardingSteps('signIn', ['methods']) };
    case 'permissionsSettled':
      return frontOf(state) === 'permissions' ? advance({ ...state, open: state.open.slice(0, -1) }) : state;
    case 'phoneSkipped':
      return frontOf(state) === 'phone'
        ? advance({ ...state, steps: without(state.steps, phoneSteps) })
        : state;
    case 'answered':
      return frontOf(state) === event.step
        ? advance(applySignInResult(state, event.person), event.step)
        : state;
  }
}

const onboardingSteps = (flowType: OnboardingFlowType, skipped: readonly OnboardingScreen[] = []) => ({
  flowType,
  steps: without(stepsOf[flowType], skipped),
});

const without = (steps: readonly OnboardingScreen[], left: readonly OnboardingScreen[]) =>
  steps.filter((step) => !left.includes(step));

/** People often begin with the wrong one of "get started" and "login": who they are decides. */
function applySignInResult(state: OnboardingSteps, person?: SignedInPerson): OnboardingSteps {
  if (!person) return state;
  if (!person.isMember)
    return state.flowType === 'signUp' ? state : { ...state, ...onboardingSteps('signUp', identitySteps) };
  // A session has begun, and nothing leads back to where one signs in.
  const open = [] as const;
  if (person.discord) {
    const settled = person.discord.isAgePending ? (['gender'] as const) : (['age', 'gender'] as const);
    return { open, ...onboardingSteps('discord', settled) };
  }
  const rest = onboardingSteps('signIn', identitySteps);
  return { open, ...rest, steps: person.hasPhone ? rest.steps : [...phoneSteps, ...rest.steps] };
}

function advance(state: OnboardingSteps, answered?: OnboardingScreen): OnboardingSteps {
  const [next = 'main', ...steps] = state.steps;
  if (next === 'main' || (answered && stepsWithoutReturn.has(answered)))
    return { ...state, open: [next], steps };
  // The splash ends by itself, so going back to it would be a dead end.
  const below = answered === 'findFriendsSplash' ? state.open.slice(0, -1) : state.open;
  return { ...state, open: [...below, next], steps };
}
