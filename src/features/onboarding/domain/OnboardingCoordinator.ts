import { Keyboard } from 'react-native';
import { logTap } from '../../../core/analytics/events';
import type { PhoneUser } from '../../../core/device/phoneAuth';
import {
  closeAllPages,
  openPage,
  openPageClearingStack,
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
  type SignedInPerson,
} from './onboardingSteps';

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
 * A session begins in the middle of the road, and in the browser a cleared stack begins a new run: both leave it alone.
 */
export class OnboardingCoordinator {
  static readonly outlivesSession = true;
  #state = atLanding;
  #form: OnboardingForm = { ...emptyForm, ...readKeptAnswers() };
  /** The pages since the stack was last cleared. What closes later has no say any more. */
  #pages = Symbol('pages');

  constructor() {
    let wasSignedIn = locate(UserStore).isSignedIn;
    locate(UserStore).subscribe(({ user }) => {
      if (wasSignedIn && !user.id) this.#forget();
      wasSignedIn = user.id !== '';
    });
  }

  get flowType() {
    return this.#state.flowType;
  }

  get form() {
    return this.#form;
  }

  /** For the first page, which lies under all others. What was answered before stays. */
  begin() {
    this.#state = atLanding;
    this.#pages = Symbol('pages');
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
    this.begin();
    closeAllPages();
    return this.#follow({ type: 'flowChosen', flowType: 'signIn' });
  }

  /** On the page with the methods, which stays open. */
  switchToSignIn = () => this.#follow({ type: 'switchedToSignIn' });

  skipPhone = () => this.#follow({ type: 'phoneSkipped' });

  /** What isn't answered yet, but chosen or half written. It outlives a reload, and whoever goes back finds it again. */
  note(answers: Partial<OnboardingForm>) {
    this.#form = { ...this.#form, ...answers };
    if (!locate(UserStore).isSignedIn) keepAnswers(this.#form);
  }

  /** Each page answers once: a second tap, or one on a page that isn't in front any more, changes nothing. */
  async answer(step: OnboardingScreen, answers: Partial<OnboardingForm> = {}, person?: SignedInPerson) {
    if (frontOf(this.#state) !== step) return;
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

  async #follow(event: OnboardingEvent) {
    const before = this.#state;
    this.#state = afterOnboardingEvent(before, event);
    if (frontOf(this.#state) === 'permissions' && frontOf(before) !== 'permissions') {
      const opening = this.#state;
      const areSettled = await arePermissionsSettled();
      if (this.#state !== opening) return;
      if (areSettled) this.#state = afterOnboardingEvent(opening, { type: 'permissionsSettled' });
    }
    const { open } = this.#state;
    const front = frontOf(this.#state);
    if (open === before.open || front === undefined || front === 'landing') return;
    if (front === 'main') {
      this.#forget();
      return openMainPage();
    }
    // On phones it would stay over a page without any field.
    Keyboard.dismiss();
    const page = front === 'phone' && this.#form.isByUsername ? 'UsernameSignIn' : pageOf[front];
    if (open.length === 1) {
      this.#pages = Symbol('pages');
      openPageClearingStack(page);
    } else if (open.length === before.open.length) replacePage(page);
    else {
      const pages = this.#pages;
      void openPage(page).then(() => {
        if (pages === this.#pages)
          this.#state = afterOnboardingEvent(this.#state, { type: 'wentBack', step: front });
      });
    }
  }

  #forget() {
    this.begin();
    this.#form = emptyForm;
  }
}
