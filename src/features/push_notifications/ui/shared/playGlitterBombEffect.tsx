import { GlitterAvatarEffect } from 'ombrel_ui_components/src/animations/GlitterAvatarEffect';
import { playOverlayEffect } from '../../../../core/overlays/overlays';
import { playGlitter } from '../../../../core/overlays/playGlitter';
import type { Id } from '../../../../core/paging';
import { loadUser } from '../../../profiles/domain/loadUser';
import { getFollowableUser } from '../../../profiles/domain/PeopleStore';

/** Plays a received glitter bomb. The sender's picture rains down once it is loaded. */
export async function playGlitterBombEffect(senderId: Id) {
  void playGlitter();
  await loadUser(senderId);
  const sender = getFollowableUser(senderId);
  if (sender) void playOverlayEffect(<GlitterAvatarEffect person={sender.user} />);
}
