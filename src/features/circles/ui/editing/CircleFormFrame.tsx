import type { ReactNode } from 'react';
import { OmbrelAvatar } from 'ombrel_ui_components/src/avatars/OmbrelAvatar';
import { FormBelowCover } from 'ombrel_ui_components/src/layout/FormBelowCover';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { useStrings } from '../../../../localization/strings';
import type { CircleChanges } from '../../domain/circleChanges';
import { chooseCircleCover, chooseCircleAvatar } from './chooseCircleAvatar';

interface Props {
  title: string;
  /** An emoji or the address of a picture. */
  avatarImage: string;
  cover: string;
  onChoose: (choice: () => Promise<CircleChanges>) => Promise<void>;
  isSaving?: boolean;
  /** The fields. */
  children: ReactNode;
  /** The button at the bottom. */
  footer: ReactNode;
}

/** The page to create or edit a circle, with its cover and avatar above the fields. */
export function CircleFormFrame({ avatarImage, onChoose, isSaving = false, ...otherProps }: Props) {
  const { circleAvatar, changeCoverLabel } = useStrings();
  return (
    <FormBelowCover
      {...otherProps}
      isSaving={isSaving}
      avatar={<OmbrelAvatar image={avatarImage} size={88} backgroundColor={colors.blueGrey[400]} />}
      avatarAction={{
        label: circleAvatar,
        onTap: () => void onChoose(() => chooseCircleAvatar(avatarImage)),
      }}
      coverAction={{ label: changeCoverLabel, onTap: () => void onChoose(chooseCircleCover) }}
    />
  );
}
