import { chats } from './chat/chats.ts';
import { components } from './chat/components.ts';
import { mentions } from './chat/mentions.ts';
import { messages } from './chat/messages.ts';
import { sending } from './chat/sending.ts';
import { circles } from './circles.ts';
import { comments } from './comments.ts';
import { feeds } from './feeds.ts';
import { files } from './files.ts';
import { follows } from './follows.ts';
import { notifications } from './notifications.ts';
import { posts } from './posts.ts';
import { profiles } from './profiles.ts';
import { signIn } from './sign_in.ts';

/** All that this back end answers. A field of the schema that stands in none of them says so when asked. */
export const features = [
  signIn,
  profiles,
  follows,
  circles,
  feeds,
  posts,
  comments,
  files,
  chats,
  messages,
  sending,
  components,
  mentions,
  notifications,
];
