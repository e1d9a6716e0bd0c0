// They come in one file: the network may be gone when the code has arrived.
export { MobileNumberPage } from './MobileNumberPage';
export { VerificationCodePage } from './VerificationCodePage';
export { SignInMethodsPage } from './SignInMethodsPage';
export { UsernameSignInPage } from './UsernameSignInPage';
export { CaptchaPage } from './CaptchaPage';
