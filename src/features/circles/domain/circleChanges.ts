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
}

/** Leaves out what the circle already is. */
export function realChanges(circle: Circle, changes: CircleChanges): CircleChanges {
  const { name, image, options = {}, ...others } = changes;
  const switched = circle.options.filter((option) => (options[option.name] ?? option.value) !== option.value);
  const isNew = {
    ...others,
    name: name?.trim().toLowerCase() === circle.name ? undefined : name?.trim(),
    image: image === circle.image && circle.imageFile === '' ? undefined : image,
    options:
      switched.length > 0
        ? Object.fromEntries(switched.map(({ name: of, value }) => [of, !value]))
        : undefined,
  };
  const known: Partial<Record<string, unknown>> = {
    ...circle,
    name: undefined,
    image: undefined,
    options: undefined,
  };
  return Object.fromEntries(
    Object.entries(isNew).filter(([key, value]) => value !== undefined && value !== known[key]),
  );
}

export const isChanged = (circle: Circle, changes: CircleChanges) =>
  Object.keys(realChanges(circle, changes)).length > 0;
