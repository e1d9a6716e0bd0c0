import { StyleSheet, View } from 'react-native';
import { OmbrelButton } from 'ombrel_ui_components/src/buttons/OmbrelButton';
import { OmbrelIconButton } from 'ombrel_ui_components/src/buttons/OmbrelIconButton';
import { OmbrelPressable } from 'ombrel_ui_components/src/buttons/OmbrelPressable';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import type { Id } from '../../../core/paging';
import { useStrings } from '../../../localization/strings';
import type { Pod } from '../domain/pod';
import { usePod } from '../domain/PodStore';
import { PodCount } from './shared/PodCount';
import { PodHeader } from './shared/PodHeader';
import { PodTagsRow } from './shared/PodTagsRow';

interface Props {
  podId: Id;
  onView: (pod: Pod) => void;
  onAddToCircle: (pod: Pod) => void;
  onShare: (pod: Pod) => void;
}

/** A pod in a vertical list. */
export function PodCard({ podId, onView, onAddToCircle, onShare }: Props) {
  const pod = usePod(podId);
  const { viewAction, addToCircle, share } = useStrings();
  if (!pod) return null;
  return (
    <OmbrelPressable role="none" onTap={() => onView(pod)} style={styles.card}>
      <PodHeader pod={pod} variant="bold22">
        <PodCount icon="assets/images/arrow_up.webp" count={pod.upvotes} />
      </PodHeader>
      <OmbrelText variant="regular16" color={colors.blueGrey[700]} numberOfLines={3}>
        {pod.description}
      </OmbrelText>
      <PodTagsRow tags={pod.tags} />
      <View style={styles.actions}>
        <View style={styles.view}>
          <OmbrelButton
            title={viewAction}
            backgroundColor={colors.blueGrey[300]}
            contentColor={colors.blueGrey[800]}
            padding={padding}
            wide
            onTap={() => onView(pod)}
          />
        </View>
        <OmbrelButton title={addToCircle} padding={padding} onTap={() => onAddToCircle(pod)} />
        <OmbrelIconButton
          label={`${share}: ${pod.name}`}
          asset="assets/images/upload_outlined.webp"
          iconSize={16}
          iconColor={colors.blueGrey[800]}
          backgroundColor={colors.blueGrey[300]}
          onTap={() => onShare(pod)}
        />
      </View>
    </OmbrelPressable>
  );
}

const padding = { left: 14, top: 11, right: 14, bottom: 11 };

const styles = StyleSheet.create({
  card: {
    padding: 20,
    gap: 14,
    borderWidth: 0.5,
    borderColor: colors.grey[400],
    borderRadius: 16,
    backgroundColor: colors.grey[100],
  },
  actions: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  view: { flex: 1 },
});
