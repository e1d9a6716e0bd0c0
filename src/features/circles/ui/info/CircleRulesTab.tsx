import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import type { Id } from '../../../../core/paging';
import { maySeeSettings } from '../../domain/circleRights';
import { useCircle } from '../../domain/CircleStore';
import { RulesView } from '../shared/RulesView';

export function CircleRulesTab({ circleId, onEdit }: { circleId: Id; onEdit: () => void }) {
  const circle = useCircle(circleId);
  const rules = circle?.rulesText ?? '';
  return (
    <RulesView hasRules={rules !== ''} onEdit={maySeeSettings(circle) ? onEdit : undefined}>
      <OmbrelText variant="regular16" selectable color={colors.blueGrey[800]} style={{ lineHeight: 24 }}>
        {rules}
      </OmbrelText>
    </RulesView>
  );
}
