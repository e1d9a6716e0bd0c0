import { StyleSheet, View } from 'react-native';
import { OmbrelButton } from 'ombrel_ui_components/src/buttons/OmbrelButton';
import { OmbrelTextButton } from 'ombrel_ui_components/src/buttons/OmbrelTextButton';
import { SheetAwareScrollView } from 'ombrel_ui_components/src/layout/SheetAwareScrollView';
import { SheetBody } from 'ombrel_ui_components/src/sheets/SheetBody';
import { SheetDragHandle } from 'ombrel_ui_components/src/sheets/SheetDragHandle';
import { formatCompactCount } from 'ombrel_ui_components/src/text/formatCompactCount';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import type { Id } from '../../../../core/paging';
import { useStrings } from '../../../../localization/strings';
import { usePod } from '../../domain/PodStore';
import type { PreviewPodTab } from '../../domain/pod';
import { PodCount } from '../shared/PodCount';
import { PodHeader } from '../shared/PodHeader';
import { PodTagsRow } from '../shared/PodTagsRow';
import { toggleVoteWithFailureToast } from '../shared/podActions';
import { SavePodButton } from '../shared/SavePodButton';

interface Props {
  podId: Id;
  /** Called with a tab if the user wants to choose a circle for the pod: that tab opens next. */
  onClose: (tab?: PreviewPodTab) => void;
}

/** The details of a pod, with buttons for all actions. */
export function PodDetailsSheet({ podId, onClose }: Props) {
  const pod = usePod(podId);
  const texts = useStrings();
  if (!pod) return null;
  return (
    <View style={styles.sheet}>
      <SheetDragHandle />
      <PodHeader pod={pod} size={48}>
        <SavePodButton pod={pod} />
      </PodHeader>
      <SheetBody gap={12}>
        <PodCount icon="assets/images/community.webp" count={pod.circlesCount} />
        <OmbrelText variant="regular16" color={colors.blueGrey[700]}>
          {pod.description}
        </OmbrelText>
        <SheetAwareScrollView
          horizontal
          showsHorizontalScrollIndicator={false}
          keyboardShouldPersistTaps="handled"
        >
          <PodTagsRow tags={pod.tags} />
        </SheetAwareScrollView>
      </SheetBody>
      <View style={styles.row}>
        <View style={styles.half}>
          <OmbrelButton
            title={texts.launch}
            leadingIcon="assets/images/pod_robot.webp"
            backgroundColor={colors.purple[500]}
            contentColor={colors.grey[100]}
            wide
            onTap={() => onClose('launch')}
          />
        </View>
        <View style={styles.half}>
          <OmbrelButton
            title={pod.isUpvoted ? texts.unvoteAction : texts.voteWithCount(formatCompactCount(pod.upvotes))}
            leadingIcon={pod.isUpvoted ? 'assets/images/arrow_down.webp' : 'assets/images/arrow_up.webp'}
            style="outlined"
            backgroundColor={pod.isUpvoted ? colors.grey[100] : voteColor}
            contentColor={pod.isUpvoted ? voteColor : colors.grey[100]}
            borderColor={voteColor}
            borderWidth={2}
            wide
            onTap={() => toggleVoteWithFailureToast(pod)}
          />
        </View>
      </View>
      <OmbrelButton
        title={texts.addToCircle}
        leadingIcon="assets/images/add.webp"
        contentColor={colors.grey[100]}
        wide
        onTap={() => onClose('addToCircles')}
      />
      <OmbrelTextButton title={texts.closeAction} onTap={() => onClose()} textStyle={styles.close} />
    </View>
  );
}

const voteColor = colors.red[400];

const styles = StyleSheet.create({
  sheet: { flexShrink: 1, paddingTop: 12, paddingHorizontal: 20, paddingBottom: 8, gap: 12 },
  row: { flexDirection: 'row', gap: 8 },
  half: { flex: 1 },
  close: { fontSize: 16, lineHeight: 20, color: colors.blueGrey[700] },
});
