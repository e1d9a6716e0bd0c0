import { setAnalyticsUser } from '../../core/analytics/events';
import { phoneAuth } from '../../core/device/phoneAuth';
import { ChatEventsConnection, NotifyEventsConnection } from '../../core/live/liveConnections';
import { registerPages, type PageOf } from '../../core/navigation/pages';
import { SessionSteps } from '../../core/session/SessionSteps';
import { UserStore } from '../../core/session/UserStore';
import { locate } from '../../dependency_injection/locator';
import { endSession } from './domain/endSession';

declare module '../../core/navigation/pages' {
  interface Pages {
    MobileNumber: PageOf;
    VerificationCode: PageOf;
  }
}

const pages = () => import('./ui/signInPages');

export function registerSignIn() {
  registerPages({
    MobileNumber: { load: async () => ({ default: (await pages()).MobileNumberPage }) },
    VerificationCode: { load: async () => ({ default: (await pages()).VerificationCodePage }) },
  });
  locate(UserStore).subscribe(({ user }) => setAnalyticsUser(user));
  const steps = locate(SessionSteps);
  steps.logOut.push(
    () => locate(ChatEventsConnection).close(),
    () => locate(NotifyEventsConnection).close(),
    () => phoneAuth.signOut(),
  );
  steps.sessionRefused = endSession;
}
