import { useUiTexts } from '../OmbrelUiProvider';
import { OmbrelText } from '../text/OmbrelText';
import { colors } from '../theme/colors';
import { OutlinedNotice } from './OutlinedNotice';

type Props = {
  /** The type of post as shown to users, such as "photo". */
  kind: string;
  circleName: string;
};

/** A notice in the composer that the circle doesn't allow this type of post. */
export function EmptyPostsCard({ kind, circleName }: Props) {
  const { postingWhatDisabled, postTypeDisabledByModerators } = useUiTexts();
  return (
    <OutlinedNotice title={postingWhatDisabled(kind)} description={postTypeDisabledByModerators}>
      <OmbrelText variant="medium16" color={colors.blue[600]} style={{ textAlign: 'center' }}>
        {circleName}
      </OmbrelText>
    </OutlinedNotice>
  );
}
