import { chats } from './chat/chats.ts';
import { components } from './chat/components.ts';
import { mentions } from './chat/mentions.ts';
import { messages } from './chat/messages.ts';
import { sending } from './chat/sending.ts';
import { circles } from './circles/circles.ts';
import { comments } from './comments/comments.ts';
import { feeds } from './feeds/feeds.ts';
import { files } from './files/files.ts';
import { follows } from './profiles/follows.ts';
import { notifications } from './notifications/notifications.ts';
import { posts } from './posts/posts.ts';
import { profiles } from './profiles/profiles.ts';
import { signIn } from './sign_in/sign_in.ts';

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
