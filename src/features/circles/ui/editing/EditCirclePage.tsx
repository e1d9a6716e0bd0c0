import { BottomSaveButton } from 'ombrel_ui_components/src/buttons/BottomActionButton';
import type { Id } from '../../../../core/paging';
import { useStrings } from '../../../../localization/strings';
import type { Circle } from '../../domain/circle';
import type { CircleChanges } from '../../domain/circleChanges';
import { CircleFormFrame } from './CircleFormFrame';
import { CircleTextFields } from './CircleTextFields';
import { CircleVisibilityChooser } from './CircleVisibilityChooser';
import { useCircleEditor } from './useCircleEditor';

/** Edits a circle's name, pictures, description and visibility. */
export default function EditCirclePage({ circleId }: { circleId: Id }) {
  const { circle, changes, isSaving, maySave, presenter } = useCircleEditor('info', circleId, isComplete);
  const { editCircleInfo } = useStrings();
  if (!circle) return null;
  const { name, description, visibility } = { ...circle, ...changes };
  return (
    <CircleFormFrame
      title={editCircleInfo}
      avatarImage={changes.picture?.uri ?? changes.image ?? (circle.imageFile || circle.image)}
      cover={changes.cover?.uri ?? circle.coverImageFile}
      onChoose={presenter.choose}
      isSaving={isSaving}
      footer={
        <BottomSaveButton isLoading={isSaving} onTap={maySave ? () => void presenter.save() : undefined} />
      }
    >
      <CircleTextFields {...{ name, description }} descriptionLines={5} onChange={presenter.change} />
      <CircleVisibilityChooser value={visibility} onChange={presenter.change} />
    </CircleFormFrame>
  );
}

const isComplete = (circle: Circle, changes: CircleChanges) => {
  const { name, description } = { ...circle, ...changes };
  return name.trim() !== '' && description.trim() !== '';
};
