import type { ImageName } from 'ombrel_ui_components/src/assets/images';
import type { Strings } from '../../../../localization/textTable';
import type { Circle } from '../../domain/circle';
import { openCircleInfo } from '../info/openCircleInfo';

export interface CircleSettingsEntry {
  readonly title: string;
  readonly emoji?: string;
  readonly icon?: ImageName;
  /** Shows from 1 on. */
  readonly count?: number;
  /** Pale unless it is true. */
  readonly isAllowed: boolean;
  readonly open: () => unknown;
  /** What a tap tells those who may not open it. Without it the entry opens for everybody. */
  readonly restriction?: { readonly title: string; readonly message: string };
}

/** All that somebody can do with a circle, in the order in which it is shown. */
export function circleSettingsEntries(circle: Circle, texts: Strings): readonly CircleSettingsEntry[] {
  const { id, permissions } = circle;
  return [
    {
      title: texts.permissionManageCircle,
      emoji: '🔧',
      isAllowed: permissions.canManageCircle,
      open: () => openCircleInfo(id),
    },
  ];
}
