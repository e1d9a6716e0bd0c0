import type { ReactNode } from 'react';
import { OmbrelAvatar } from 'ombrel_ui_components/src/avatars/OmbrelAvatar';
import { CoverWithAvatar } from 'ombrel_ui_components/src/images/CoverWithAvatar';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { useStrings } from '../../../../localization/strings';
import type { CircleChanges } from '../../domain/circleChanges';
import { chooseCircleCover, chooseCircleFace } from './chooseCircleFace';

interface Props {
  /** An emoji or the address of a picture. */
  face: string;
  cover: string;
  onChange: (changes: CircleChanges) => void;
  /** The bar of the page. */
  children: ReactNode;
}

/** How a circle looks, to be changed. */
export function CircleImages({ face, cover, onChange, children }: Props) {
  const { circleAvatar, changeCoverLabel } = useStrings();
  const change = async (choose: () => Promise<CircleChanges>) => onChange(await choose());
  return (
    <CoverWithAvatar
      cover={cover}
      avatar={<OmbrelAvatar image={face} size={88} backgroundColor={colors.blueGrey[400]} />}
      onAvatar={{ label: circleAvatar, onTap: () => void change(() => chooseCircleFace(face)) }}
      onCover={{ label: changeCoverLabel, onTap: () => void change(chooseCircleCover) }}
    >
      {children}
    </CoverWithAvatar>
  );
}
