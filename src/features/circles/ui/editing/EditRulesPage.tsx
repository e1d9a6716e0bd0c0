import type { Id } from '../../../../core/paging';
import { useStrings } from '../../../../localization/strings';
import { RulesEditor } from '../shared/RulesEditor';
import { useCircleEditor } from './useCircleEditor';

export default function EditRulesPage({ circleId }: { circleId: Id }) {
  const { circle, changes, isSaving, presenter } = useCircleEditor('rules', circleId);
  const { circleRules } = useStrings();
  return (
    <RulesEditor
      title={circleRules}
      rules={changes.rulesText ?? circle?.rulesText ?? ''}
      lines={6}
      onChange={(rulesText) => presenter.change({ rulesText })}
      onSave={presenter.save}
      isSaving={isSaving}
    />
  );
}
