import { registerAppShell } from './app_shell/registration';
import { registerChat } from './chat/registration';
import { registerCollections } from './collections/registration';
import { registerComments } from './comments/registration';
import { registerDeveloperMenu } from './developer_menu/registration';
import { registerDiscover } from './discover/registration';
import { registerElections } from './elections/registration';
import { registerOnboarding } from './onboarding/registration';
import { registerMedia } from './media/registration';
import { registerCircles } from './circles/registration';
import { registerNotifications } from './notifications/registration';
import { registerPods } from './pods/registration';
import { registerPosts } from './posts/registration';
import { registerReports } from './reports/registration';
import { registerProfiles } from './profiles/registration';
import { registerSettings } from './settings/registration';
import { registerSeeds } from './seeds/registration';
import { registerSlices } from './slices/registration';
import { registerSignIn } from './sign_in/registration';

/** Registers all features with the app, mainly their pages and links. Runs once, before the first render. */
export function registerAllModules() {
  registerOnboarding();
  registerAppShell();
  registerSignIn();
  registerCircles();
  registerPods();
  registerPosts();
  registerCollections();
  registerProfiles();
  registerComments();
  registerMedia();
  registerChat();
  registerReports();
  registerNotifications();
  registerDeveloperMenu();
  registerDiscover();
  registerElections();
  registerSeeds();
  registerSlices();
  registerSettings();
}
