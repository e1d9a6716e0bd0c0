import type { PickedImage } from '../../../core/files/PickedFile';
import type { Language } from '../../onboarding/domain/language';
import type { Circle } from './circle';

type OptionName = Circle['options'][number]['name'];

/** What circles can be about. */
export interface CircleGroup {
  readonly id: string;
  readonly name: string;
}

/** What somebody has told anew about a circle. What is left out stays as it is. */
export interface CircleChanges {
  readonly name?: string;
  readonly description?: string;
  readonly rulesText?: string;
  /** An emoji. It takes the place of the picture, and the other way round. */
  readonly image?: string;
  readonly picture?: PickedImage;
  readonly cover?: PickedImage;
  readonly visibility?: Circle['visibility'];
  readonly kind?: Circle['kind'];
  readonly options?: Readonly<Partial<Record<OptionName, boolean>>>;
  readonly group?: CircleGroup;
  /** Only asked for: the back end has no place for it yet. */
  readonly language?: Language;
  /** What the person had before them as they began. */
  readonly seen?: Pick<Circle, 'description' | 'rulesText'>;
}

/** Leaves out what the circle already is. */
export function realChanges(circle: Circle, changes: CircleChanges): CircleChanges {
  const { options = {} } = changes;
  const name = changes.name?.trim();
  const switched = circle.options.filter((option) => (options[option.name] ?? option.value) !== option.value);
  const wanted = {
    ...changes,
    seen: undefined,
    name: name === circle.name || name === circle.givenName ? undefined : name,
    options:
      switched.length > 0
        ? Object.fromEntries(switched.map(({ name: of, value }) => [of, !value]))
        : undefined,
  };
  // An emoji below an uploaded picture doesn't show.
  const shown: Readonly<Record<string, unknown>> = {
    ...circle,
    image: circle.imageFile === '' && circle.image,
  };
  return Object.fromEntries(
    Object.entries(wanted).filter(([key, value]) => value !== undefined && value !== shown[key]),
  );
}

export const isChanged = (circle: Circle, changes: CircleChanges) =>
  Object.keys(realChanges(circle, changes)).length > 0;
