/** The pages between the landing page and the main page. */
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

/** The state of the onboarding flow. */
export interface OnboardingFlow {
  readonly flowType: OnboardingFlowType;
  /** The open pages, the front one last. Every flow starts at "landing" and ends at "main". */
  readonly open: readonly (OnboardingScreen | 'landing' | 'main')[];
  /** The pages that the flow still has to open, in order. */
  readonly remainingSteps: readonly OnboardingScreen[];
}

/** The result of an authentication: members have a session now, other users have no account yet. */
export type AuthenticationResult =
  | { readonly isMember: false }
  | {
      readonly isMember: true;
      readonly hasPhone: boolean;
      /** Set if the user signed in with Discord, which doesn't provide an age. */
      readonly discord?: { readonly isAgePending: boolean };
    };

export type OnboardingEvent =
  | { readonly type: 'flowChosen'; readonly flowType: OnboardingFlowType }
  /** On the page with the sign-in methods, which stays open. */
  | { readonly type: 'switchedToSignIn' }
  | {
      readonly type: 'answered';
      readonly step: OnboardingScreen;
      readonly signInResult?: AuthenticationResult;
    }
  | { readonly type: 'phoneSkipped' }
  /** No permission is left to ask for, so the permissions page is skipped. */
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
/** The user can't go back to these steps, or to earlier ones. */
const stepsWithoutReturn = new Set<OnboardingScreen>(['displayName', 'username', 'linkRobloxUsername']);

export const initialFlow: OnboardingFlow = { flowType: 'none', open: ['landing'], remainingSteps: [] };

export const currentScreen = ({ open }: OnboardingFlow) => open.at(-1);

/** Returns the next state of the flow. Events of pages that are no longer in front leave the state unchanged. */
export function afterOnboardingEvent(state: OnboardingFlow, event: OnboardingEvent): OnboardingFlow {
  switch (event.type) {
    case 'flowChosen':
      return currentScreen(state) === 'landing'
        ? advance({ ...onboardingSteps(event.flowType), open: state.open })
        : state;
    case 'switchedToSignIn':
      return { ...state, ...onboardingSteps('signIn', ['methods']) };
    case 'permissionsSettled':
      return currentScreen(state) === 'permissions'
        ? advance({ ...state, open: state.open.slice(0, -1) })
        : state;
    case 'phoneSkipped':
      return currentScreen(state) === 'phone'
        ? advance({ ...state, remainingSteps: removeSteps(state.remainingSteps, phoneSteps) })
        : state;
    case 'answered':
      return currentScreen(state) === event.step
        ? advance(applySignInResult(state, event.signInResult), event.step)
        : state;
  }
}

const onboardingSteps = (flowType: OnboardingFlowType, skipped: readonly OnboardingScreen[] = []) => ({
  flowType,
  remainingSteps: removeSteps(stepsOf[flowType], skipped),
});

const removeSteps = (steps: readonly OnboardingScreen[], removed: readonly OnboardingScreen[]) =>
  steps.filter((step) => !removed.includes(step));

/** Switches to the right flow: many users choose the wrong one of "get started" and "log in". */
function applySignInResult(state: OnboardingFlow, signInResult?: AuthenticationResult): OnboardingFlow {
  if (!signInResult) return state;
  if (!signInResult.isMember)
    return state.flowType === 'signUp' ? state : { ...state, ...onboardingSteps('signUp', identitySteps) };
  // After the session has started, the user can't go back to the sign-in.
  const open = [] as const;
  if (signInResult.discord) {
    const skippedSteps = signInResult.discord.isAgePending
      ? (['gender'] as const)
      : (['age', 'gender'] as const);
    return { open, ...onboardingSteps('discord', skippedSteps) };
  }
  const signInSteps = onboardingSteps('signIn', identitySteps);
  return {
    open,
    ...signInSteps,
    remainingSteps: signInResult.hasPhone
      ? signInSteps.remainingSteps
      : [...phoneSteps, ...signInSteps.remainingSteps],
  };
}

function advance(state: OnboardingFlow, answered?: OnboardingScreen): OnboardingFlow {
  const [next = 'main', ...remainingSteps] = state.remainingSteps;
  if (next === 'main' || (answered && stepsWithoutReturn.has(answered)))
    return { ...state, open: [next], remainingSteps };
  // The splash continues by itself, but only once: don't go back to it.
  const pagesBelow = answered === 'findFriendsSplash' ? state.open.slice(0, -1) : state.open;
  return { ...state, open: [...pagesBelow, next], remainingSteps };
}
