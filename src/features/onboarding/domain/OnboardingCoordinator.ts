import { Keyboard } from 'react-native';
import { logTap } from '../../../core/analytics/events';
import type { AuthenticatedUser } from '../../../core/device/phoneAuth';
import {
  setFrontPageParams,
  closeAllPages,
  navigationRef,
  openPage,
  openPageClearingStack,
  frontPageKey,
  replacePage,
} from '../../../core/navigation/navigation';
import { noProfile } from '../../../core/session/privateProfile';
import { saveCurrentUser } from '../../../core/session/storedUser';
import { UserStore } from '../../../core/session/UserStore';
import { locate } from '../../../dependency_injection/locator';
import { openMainPage } from '../../app_shell/domain/openMainPage';
import { arePermissionsSettled } from './arePermissionsSettled';
import { saveSignUpDraft, readSignUpDraft } from './signUpDraft';
import { emptyForm, type OnboardingForm } from './OnboardingForm';
import {
  afterOnboardingEvent,
  initialFlow,
  currentScreen,
  type OnboardingEvent,
  type OnboardingScreen,
  type OnboardingFlow,
  type AuthenticationResult,
} from './onboardingFlow';

/** Each page has the flow state in its params, so that the browser's back and forward buttons work. */
export interface OnboardingPageParams {
  readonly flow: OnboardingFlow;
}

const pageNames = {
  methods: 'SignInMethods',
  phone: 'MobileNumber',
  codeVerification: 'VerificationCode',
  permissions: 'Permissions',
  age: 'Birthday',
  gender: 'Gender',
  interests: 'Interests',
  displayName: 'DisplayName',
  profilePhotoForm: 'ProfilePhoto',
  username: 'Username',
  findFriendsSplash: 'FindFriendsSplash',
  findFriends: 'FindFriends',
  inviteFriends: 'InviteFriends',
  linkRobloxUsername: 'ConnectRoblox',
  language: 'LanguageStep',
} as const;

/**
 * Opens the pages between the landing page and the main page, and collects their answers. Outlives the session, which
 * starts in the middle of the flow.
 */
export class OnboardingCoordinator {
  static readonly outlivesSession = true;
  #form: OnboardingForm = { ...emptyForm, ...readSignUpDraft() };

  constructor() {
    let wasSignedIn = locate(UserStore).isSignedIn;
    locate(UserStore).subscribe(({ user }) => {
      if (wasSignedIn && !user.id) this.#form = emptyForm;
      wasSignedIn = user.id !== '';
    });
  }

  get flowType() {
    return this.#flow.flowType;
  }

  get form() {
    return this.#form;
  }

  getStarted() {
    logTap('onboarding_get_started_button');
    return this.#handleEvent({ type: 'flowChosen', flowType: 'signUp' });
  }

  logIn() {
    logTap('onboarding_login_button');
    return this.#handleEvent({ type: 'flowChosen', flowType: 'signIn' });
  }

  /** Starts over with the sign-in, for users who already have an account. */
  restartAsSignIn() {
    closeAllPages();
    return this.#handleEvent({ type: 'flowChosen', flowType: 'signIn' });
  }

  /** Changes the page with the sign-in methods, which stays open. */
  switchToSignIn = () =>
    setFrontPageParams({ flow: afterOnboardingEvent(this.#flow, { type: 'switchedToSignIn' }) });

  skipPhone = () => this.#handleEvent({ type: 'phoneSkipped' });

  /** Stores input that isn't submitted yet, so that it survives going back or a reload. */
  saveInput(answers: Partial<OnboardingForm>) {
    this.#form = { ...this.#form, ...answers };
    if (!locate(UserStore).isSignedIn) saveSignUpDraft(this.#form);
  }

  /** Stores the answers and opens the next page. Ignores a second tap, and pages that are no longer in front. */
  async completeStep(
    step: OnboardingScreen,
    answers: Partial<OnboardingForm> = {},
    signInResult?: AuthenticationResult,
  ) {
    if (currentScreen(this.#flow) !== step) return;
    this.saveInput(answers);
    await this.#handleEvent({ type: 'answered', step, signInResult });
  }

  /** Call this after `startSession`. `isDiscord`: signed in with Discord. `user`: signed in with Apple or Google. */
  continueAsMember(
    step: OnboardingScreen,
    { isDiscord = false, user }: { isDiscord?: boolean; user?: AuthenticatedUser } = {},
  ) {
    const { phone, pendingSteps } = locate(UserStore).value;
    const discord = isDiscord ? { isAgePending: pendingSteps.includes('Age') } : undefined;
    // Answering the birthday stores the user again. Until then, an app restart must not skip that question.
    if (discord?.isAgePending) saveCurrentUser(noProfile);
    return this.completeStep(
      step,
      { isByUsername: false, authentication: user && { user, authenticatedOn: step } },
      { isMember: true, hasPhone: phone !== '', discord },
    );
  }

  /** Call this for an authenticated user without an account. */
  continueAsNewUser(step: OnboardingScreen, user: AuthenticatedUser) {
    // 'methods' is the page for signing in with Apple or Google. Keep it when the user then confirms a phone number,
    // because the number is linked to that account.
    const authenticatedOn = this.#form.authentication?.authenticatedOn === 'methods' ? 'methods' : step;
    return this.completeStep(
      step,
      { isByUsername: false, authentication: { user, authenticatedOn } },
      { isMember: false },
    );
  }

  /** The flow state of the front page, or of the nearest one below that has any. */
  get #flow() {
    const hasFlow = ({ params = {} }) => 'flow' in params;
    const page = navigationRef.getRootState()?.routes.findLast(hasFlow);
    return (page?.params as OnboardingPageParams | undefined)?.flow ?? initialFlow;
  }

  async #handleEvent(event: OnboardingEvent) {
    const [previousFlow, pageKey] = [this.#flow, frontPageKey()];
    let flow = afterOnboardingEvent(previousFlow, event);
    if (flow === previousFlow) return;
    if (currentScreen(flow) === 'permissions' && (await arePermissionsSettled()))
      flow = afterOnboardingEvent(flow, { type: 'permissionsSettled' });
    // Stop if the user went back or tapped a second time while the permissions were read.
    if (frontPageKey() !== pageKey) return;
    const nextScreen = currentScreen(flow);
    if (nextScreen === undefined || nextScreen === 'landing') return;
    if (nextScreen === 'main') {
      this.#form = emptyForm;
      return openMainPage();
    }
    // On phones, the keyboard would stay open on a page without text fields.
    Keyboard.dismiss();
    const pageName =
      nextScreen === 'phone' && this.#form.isByUsername ? 'UsernameSignIn' : pageNames[nextScreen];
    if (flow.open.length === 1) openPageClearingStack(pageName, { flow });
    else if (flow.open.length === previousFlow.open.length) replacePage(pageName, { flow });
    else void openPage(pageName, { flow });
  }
}
