import { chat } from './chat.ts';
import { circles } from './circles.ts';
import { notifications } from './notifications.ts';
import { profiles } from './profiles.ts';
import { signIn } from './sign_in.ts';

/** All that this back end answers. A field of the schema that stands in none of them says so when asked. */
export const features = [signIn, profiles, circles, chat, notifications];
