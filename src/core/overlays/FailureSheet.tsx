import { StyleSheet } from 'react-native';
import { ScrollInside } from 'ombrel_ui_components/src/layout/ScrollInside';
import { OmbrelEmptyState } from 'ombrel_ui_components/src/notices/OmbrelEmptyState';
import { useStrings } from '../../localization/strings';
import type { DisplayableFailure } from '../displayableFailure';

interface Props {
  failure: DisplayableFailure;
  onClose: () => void;
}

export function FailureSheet({ failure, onClose }: Props) {
  const { okay } = useStrings();
  return (
    <ScrollInside role="alert" style={styles.sheet}>
      <OmbrelEmptyState title={failure.title} subtitle={failure.message} buttonTitle={okay} onTap={onClose} />
    </ScrollInside>
  );
}

const styles = StyleSheet.create({ sheet: { flexGrow: 0, flexShrink: 1 } });
