import { StyleSheet } from 'react-native';
import { OmbrelButton } from 'ombrel_ui_components/src/buttons/OmbrelButton';
import { OmbrelPressable } from 'ombrel_ui_components/src/buttons/OmbrelPressable';
import { PlainView } from 'ombrel_ui_components/src/layout/PlainView';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import type { Id } from '../../../../core/paging';
import { useStrings } from '../../../../localization/strings';
import { usePod } from '../../domain/PodStore';
import { PodCount } from './PodCount';
import { PodHeader } from './PodHeader';
import { PodTagsRow } from './PodTagsRow';
import { SavePodButton } from './SavePodButton';

export const [podPreviewWidth, podPreviewHeight] = [280, 232];

/** A pod in a horizontal list. */
export function PodPreviewCard({ podId, onOpen }: { podId: Id; onOpen: (podId: Id) => void }) {
  const pod = usePod(podId);
  const { launch } = useStrings();
  if (!pod) return null;
  const open = () => onOpen(podId);
  return (
    <OmbrelPressable role="none" onTap={open} style={styles.card}>
      <OmbrelPressable onTap={open}>
        <PodHeader pod={pod} />
      </OmbrelPressable>
      <PlainView style={styles.counts}>
        <PodCount icon="assets/images/arrow_up.webp" count={pod.upvotes} />
        <PodCount icon="assets/images/community.webp" count={pod.circlesCount} />
      </PlainView>
      <OmbrelText variant="regular14" color={colors.blueGrey[700]} numberOfLines={1}>
        {pod.description}
      </OmbrelText>
      <PodTagsRow tags={pod.tags} isOneLine />
      <PlainView style={styles.actions}>
        <PlainView style={styles.launch}>
          <OmbrelButton
            title={launch}
            backgroundColor={colors.purple[500]}
            padding={padding}
            wide
            onTap={open}
          />
        </PlainView>
        <SavePodButton pod={pod} />
      </PlainView>
    </OmbrelPressable>
  );
}

const padding = { left: 16, top: 11, right: 16, bottom: 11 };

const styles = StyleSheet.create({
  card: {
    width: podPreviewWidth,
    height: podPreviewHeight,
    padding: 16,
    justifyContent: 'space-between',
    borderWidth: 0.5,
    borderColor: colors.grey[400],
    borderRadius: 16,
    backgroundColor: colors.grey[100],
  },
  counts: { flexDirection: 'row', gap: 40 },
  actions: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  launch: { flex: 1 },
});
