import { View } from 'react-native';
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
    <View role="alert">
      <OmbrelEmptyState title={failure.title} subtitle={failure.message} buttonTitle={okay} onTap={onClose} />
    </View>
  );
}
