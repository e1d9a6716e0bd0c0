import type { ImageName } from 'ombrel_ui_components/src/assets/images';
import type { SocialNetworkType } from '../../domain/linkedAccount';

/** The services that can be linked, in display order. */
export const socialNetworks: readonly {
  readonly type: SocialNetworkType;
  readonly name: string;
  readonly logo: ImageName;
}[] = [
  { type: 'discord', name: 'Discord', logo: 'assets/images/discord_social_network.webp' },
  { type: 'roblox', name: 'Roblox', logo: 'assets/images/roblox.webp' },
];

export const networkOf = (type: SocialNetworkType) =>
  socialNetworks.find((network) => network.type === type)!;
