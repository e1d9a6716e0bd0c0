import type { PickedImage } from '../../../core/files/PickedFile';
import type { Language } from '../../onboarding/domain/language';
import type { Circle } from './circle';

type OptionName = Circle['options'][number]['name'];

/** A topic that a circle can have. */
export interface CircleGroup {
  readonly id: string;
  readonly name: string;
}

/** Changes to a circle, or the values of a new one. Omitted fields stay unchanged. */
export interface CircleChanges {
  readonly name?: string;
  readonly description?: string;
  readonly rulesText?: string;
  /** An emoji. It replaces the picture, and vice versa. */
  readonly image?: string;
  readonly picture?: PickedImage;
  readonly cover?: PickedImage;
  readonly visibility?: Circle['visibility'];
  readonly kind?: Circle['kind'];
  readonly options?: Readonly<Partial<Record<OptionName, boolean>>>;
  readonly group?: CircleGroup;
  /** The user can choose it, but it isn't sent: the back end has no field for it yet. */
  readonly language?: Language;
  /** The texts that the user saw when they started editing, to detect changes by other users. */
  readonly seen?: Pick<Circle, 'description' | 'rulesText'>;
}

/** Returns only the changes that differ from the circle's current values. */
export function withoutUnchanged(circle: Circle, changes: CircleChanges): CircleChanges {
  const { options = {} } = changes;
  const name = changes.name?.trim();
  const changedOptions = circle.options.filter(
    (option) => (options[option.name] ?? option.value) !== option.value,
  );
  const normalizedChanges = {
    ...changes,
    seen: undefined,
    name: name === circle.name || name === circle.originalName ? undefined : name,
    options:
      changedOptions.length > 0
        ? Object.fromEntries(changedOptions.map(({ name: optionName, value }) => [optionName, !value]))
        : undefined,
  };
  // An uploaded picture hides the emoji, so choosing that emoji again is a change.
  const currentValues: Readonly<Record<string, unknown>> = {
    ...circle,
    image: circle.imageFile === '' && circle.image,
  };
  return Object.fromEntries(
    Object.entries(normalizedChanges).filter(
      ([key, value]) => value !== undefined && value !== currentValues[key],
    ),
  );
}

export const isChanged = (circle: Circle, changes: CircleChanges) =>
  Object.keys(withoutUnchanged(circle, changes)).length > 0;
