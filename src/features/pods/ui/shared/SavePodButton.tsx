import { StyleSheet } from 'react-native';
import { OmbrelImageAsset } from 'ombrel_ui_components/src/assets/OmbrelImageAsset';
import { OmbrelPressable } from 'ombrel_ui_components/src/buttons/OmbrelPressable';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { useStrings } from '../../../../localization/strings';
import type { Pod } from '../../domain/pod';
import { savePodWithFailureToast } from './podActions';

export function SavePodButton({ pod }: { pod: Pod }) {
  const { save } = useStrings();
  return (
    <OmbrelPressable
      label={`${save}: ${pod.name}`}
      selected={pod.isSaved}
      hitSlop={2}
      onTap={() => savePodWithFailureToast(pod)}
      style={styles.button}
    >
      <OmbrelImageAsset
        name={pod.isSaved ? 'assets/images/save_filled.webp' : 'assets/images/save_outlined.webp'}
        width={18}
        height={18}
        color={colors.grey[700]}
      />
    </OmbrelPressable>
  );
}

const styles = StyleSheet.create({
  button: {
    width: 40,
    height: 40,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.grey[300],
  },
});
