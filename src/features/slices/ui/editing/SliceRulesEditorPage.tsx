import { useClosePage } from '../../../../core/navigation/navigation';
import type { Id } from '../../../../core/paging';
import { usePresenter } from '../../../../core/state/usePresenter';
import { useStrings } from '../../../../localization/strings';
import { RulesEditor } from '../../../circles/ui/shared/RulesEditor';
import { useSlice } from '../../domain/SliceStore';
import { SliceRulesEditorPresenter } from './SliceRulesEditorPresenter';

export default function SliceRulesEditorPage({ sliceId }: { sliceId: Id }) {
  const [{ changes, isSaving }, presenter] = usePresenter(SliceRulesEditorPresenter, sliceId, useClosePage());
  const { editRules } = useStrings();
  const slice = useSlice(sliceId);
  return (
    <RulesEditor
      title={editRules}
      rules={changes.rules ?? slice?.rules ?? ''}
      lines={12}
      onChange={(rules) => presenter.change({ rules })}
      onSave={presenter.save}
      isSaving={isSaving}
    />
  );
}
