import { test as base } from '@playwright/test';
import {
  type PhoneSession,
  type PhoneSessionOptions,
  startPhoneSession,
} from '../../tools/phone/startPhoneSession.ts';
import type { Phone } from '../../tools/phone/phone.ts';
import type { Platform } from '../../tools/phone/types.ts';

interface Fixtures {
  /** Starts the app on a simulated phone with its own back end. */
  start: (options?: PhoneSessionOptions) => Promise<TestSession>;
}
interface TestSession extends PhoneSession {
  /**
   * Runs one step and saves a screenshot to `dist/phone/pictures`. Fails if the app throws or logs a warning or an
   * error, if a text is cut off or lacks its font, or if the keyboard covers what is tapped or typed.
   */
  step: (name: string, work: (phone: Phone) => Promise<unknown>) => Promise<void>;
}

export interface PhoneProjectOptions {
  platform: Platform;
}

export const test = base.extend<Fixtures, PhoneProjectOptions>({
  platform: ['android', { option: true, scope: 'worker' }],
  start: async ({ platform }, provide, info) => {
    const sessions: PhoneSession[] = [];
    await provide(async (options) => {
      const session = await startPhoneSession(platform, options);
      sessions.push(session);
      const { phone } = session;
      let count = 0;
      const step: TestSession['step'] = (name, work) =>
        base.step(name, async () => {
          const screenshotName = `${info.title} ${++count} ${name}`.replaceAll(/[^\w]+/g, '_');
          try {
            await work(phone);
            await phone.settle();
          } finally {
            await session.takeScreenshot(screenshotName);
          }
          const problems = new Set([
            ...phone.problems.splice(0).map(({ level, text }) => `${level}: ${text}`),
            ...phone.findClippedTexts(),
            ...phone.findCoveredButtons(),
            ...phone.findMissingFonts(),
          ]);
          if (problems.size > 0) throw new Error([`${platform}, ${name}`, ...problems].join('\n'));
        });
      return { ...session, step };
    });
    for (const session of sessions) await session.stop();
  },
});
