// Bundled into one download, because the connection may be lost before the code arrives.
export { MobileNumberPage } from './MobileNumberPage';
export { VerificationCodePage } from './VerificationCodePage';
export { SignInMethodsPage } from './SignInMethodsPage';
export { UsernameSignInPage } from './UsernameSignInPage';
export { CaptchaPage } from './CaptchaPage';
