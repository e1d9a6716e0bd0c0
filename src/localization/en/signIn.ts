/** Signing in and up. */
export const translatedTexts = {
  alreadyHaveAnAccount: 'Already have an account?',
  logIn: 'login',
  accountUsesOtherProvider: 'You’ve logged into this account with different provider, please use it instead',
  invalidCredentials: 'Invalid credentials',
  userDisabled: 'Given user is disabled',
  userNotFound: 'There is no user with such a name',
  invalidVerificationCode: 'Invalid verification code',
  codeHasExpired: 'This code has expired.',
  notAuthenticated: 'You are not authenticated',
};

export const englishOnlyTexts = {
  resend: 'Resend',
  sendCodeAgain: 'Send code again',
  clickHere: 'Click here',
  youveGotAText: 'You’ve got a text!',
  youveGotMail: 'You’ve got mail!',
  verificationCodeSent: 'We sent a verification code to your mobile number',
  verificationCodeMailed: 'We sent a verification code to your e-mail address',
  enterCodeToLogIn: 'Enter that code to log in to your account.',
  signUp: 'Sign up',
  signIn: 'Sign in',
  smsSentTo: (phoneNumber: string) => `SMS sent to ${phoneNumber}`,
  emailSentTo: (address: string) => `E-mail sent to ${address}`,
  didntGetIt: 'Didn’t get it?',
  searchCountries: 'search countries',
  mobileNumberLabel: 'Mobile number',
  cannotCreateAccount: "Based on the information you provided, we can't create an account for you right now",
  sendCodeAgainIn: (seconds: number) => `Send code again in ${seconds}s`,
  resendIn: (seconds: number) => `Resend in ${seconds}s`,
};
