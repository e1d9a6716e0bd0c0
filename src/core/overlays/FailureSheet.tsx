import { StyleSheet } from 'react-native';
import { SheetAwareScrollView } from 'ombrel_ui_components/src/layout/SheetAwareScrollView';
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
    <SheetAwareScrollView role="alert" style={styles.sheet}>
      <OmbrelEmptyState title={failure.title} subtitle={failure.message} buttonTitle={okay} onTap={onClose} />
    </SheetAwareScrollView>
  );
}

const styles = StyleSheet.create({ sheet: { flexGrow: 0, flexShrink: 1 } });
