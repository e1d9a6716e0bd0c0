import { Keyboard } from 'react-native';
import { logTap } from '../../../core/analytics/events';
import type { PhoneUser } from '../../../core/device/phoneAuth';
import {
  changePage,
  closeAllPages,
  navigationRef,
  openPage,
  openPageClearingStack,
  pageInFront,
  replacePage,
} from '../../../core/navigation/navigation';
import { noProfile } from '../../../core/session/privateProfile';
import { saveCurrentUser } from '../../../core/session/storedUser';
import { UserStore } from '../../../core/session/UserStore';
import { locate } from '../../../dependency_injection/locator';
import { openMainPage } from '../../app_shell/domain/openMainPage';
import { arePermissionsSettled } from './arePermissionsSettled';
import { keepAnswers, readKeptAnswers } from './keptAnswers';
import { emptyForm, type OnboardingForm } from './OnboardingForm';
import {
  afterOnboardingEvent,
  atLanding,
  frontOf,
  type OnboardingEvent,
  type OnboardingScreen,
  type OnboardingSteps,
  type SignedInPerson,
} from './onboardingSteps';

/** Each page carries the road from there on, so it leads on however somebody has come to it: browsers also lead forward. */
export interface OnTheRoad {
  readonly road: OnboardingSteps;
}

const pageOf = {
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
 * Leads from the first page to the main one. The pages on the way tell it what was answered, and it opens the next.
 * A session begins in the middle of the road, and leaves it alone.
 */
export class OnboardingCoordinator {
  static readonly outlivesSession = true;
  #form: OnboardingForm = { ...emptyForm, ...readKeptAnswers() };

  constructor() {
    let wasSignedIn = locate(UserStore).isSignedIn;
    locate(UserStore).subscribe(({ user }) => {
      if (wasSignedIn && !user.id) this.#form = emptyForm;
      wasSignedIn = user.id !== '';
    });
  }

  get flowType() {
    return this.#road.flowType;
  }

  get form() {
    return this.#form;
  }

  getStarted() {
    logTap('onboarding_get_started_button');
    return this.#follow({ type: 'flowChosen', flowType: 'signUp' });
  }

  logIn() {
    logTap('onboarding_login_button');
    return this.#follow({ type: 'flowChosen', flowType: 'signIn' });
  }

  /** From a page of the sign-up, by somebody who has an account. */
  restartAsSignIn() {
    closeAllPages();
    return this.#follow({ type: 'flowChosen', flowType: 'signIn' });
  }

  /** On the page with the methods, which stays open. */
  switchToSignIn = () => changePage({ road: afterOnboardingEvent(this.#road, { type: 'switchedToSignIn' }) });

  skipPhone = () => this.#follow({ type: 'phoneSkipped' });

  /** What isn't answered yet, but chosen or half written. It outlives a reload, and whoever goes back finds it again. */
  note(answers: Partial<OnboardingForm>) {
    this.#form = { ...this.#form, ...answers };
    if (!locate(UserStore).isSignedIn) keepAnswers(this.#form);
  }

  /** Each page answers once: a second tap, or one on a page that isn't in front any more, changes nothing. */
  async answer(step: OnboardingScreen, answers: Partial<OnboardingForm> = {}, person?: SignedInPerson) {
    if (frontOf(this.#road) !== step) return;
    this.note(answers);
    await this.#follow({ type: 'answered', step, person });
  }

  /** After `startSession`. `isDiscord` when it was Discord that knew them, `user` when it was Apple or Google. */
  memberSignedIn(
    step: OnboardingScreen,
    { isDiscord = false, user }: { isDiscord?: boolean; user?: PhoneUser } = {},
  ) {
    const { phone, pendingSteps } = locate(UserStore).value;
    const discord = isDiscord ? { isAgePending: pendingSteps.includes('Age') } : undefined;
    // Else the next start would lead past the question for their birthday. Its answer stores them again.
    if (discord?.isAgePending) saveCurrentUser(noProfile);
    return this.answer(
      step,
      { isByUsername: false, newcomer: user && { user, provenOn: step } },
      { isMember: true, hasPhone: phone !== '', discord },
    );
  }

  /** Somebody has proven who they are and has no account yet. */
  newcomerSignedIn(step: OnboardingScreen, user: PhoneUser) {
    // Whoever came by Apple or Google stays that user, whichever number they confirm.
    const provenOn = this.#form.newcomer?.provenOn === 'methods' ? 'methods' : step;
    return this.answer(step, { isByUsername: false, newcomer: { user, provenOn } }, { isMember: false });
  }

  /** That of the page in front, or of the one below what a page has opened itself. */
  get #road() {
    const isOnTheRoad = ({ params = {} }) => 'road' in params;
    const page = navigationRef.getRootState()?.routes.findLast(isOnTheRoad);
    return (page?.params as OnTheRoad | undefined)?.road ?? atLanding;
  }

  async #follow(event: OnboardingEvent) {
    const [before, here] = [this.#road, pageInFront()];
    let road = afterOnboardingEvent(before, event);
    if (road === before) return;
    if (frontOf(road) === 'permissions' && (await arePermissionsSettled()))
      road = afterOnboardingEvent(road, { type: 'permissionsSettled' });
    // Somebody has gone back meanwhile, or this was the second of two taps.
    if (pageInFront() !== here) return;
    const front = frontOf(road);
    if (front === undefined || front === 'landing') return;
    if (front === 'main') {
      this.#form = emptyForm;
      return openMainPage();
    }
    // On phones it would stay over a page without any field.
    Keyboard.dismiss();
    const page = front === 'phone' && this.#form.isByUsername ? 'UsernameSignIn' : pageOf[front];
    if (road.open.length === 1) openPageClearingStack(page, { road });
    else if (road.open.length === before.open.length) replacePage(page, { road });
    else void openPage(page, { road });
  }
}
