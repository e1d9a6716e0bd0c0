import { StyleSheet, View } from 'react-native';
import { OmbrelImageAsset } from 'ombrel_ui_components/src/assets/OmbrelImageAsset';
import { OmbrelPressable } from 'ombrel_ui_components/src/buttons/OmbrelPressable';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { useFeature } from '../../../../core/feature_flags/useFeature';
import { shareOrCopy } from '../../../../core/overlays/shareOrCopy';
import type { Id } from '../../../../core/paging';
import { useStrings } from '../../../../localization/strings';
import { useCircle } from '../../domain/CircleStore';
import { finishCircleCreation, type CreatedCircle } from '../../domain/openCircleCreation';
import { CircleInviteContactsView } from './CircleInviteContactsView';
import { NewCirclePanel } from './NewCirclePanel';
import { useFinishCreationOnBack } from './useFinishCreationOnBack';

/** The last step, after the circle was created: inviting others. */
export default function CircleCreatedPage(circle: CreatedCircle) {
  useFinishCreationOnBack(circle);
  const Body = useFeature('phoneContactsSharingEnable') ? CircleInviteContactsView : CircleShareLinkView;
  return <Body circleId={circle.circleId} onFinish={() => finishCircleCreation(circle)} />;
}

function CircleShareLinkView({ circleId, onFinish }: { circleId: Id; onFinish: () => void }) {
  const { name = '', shareLink = '' } = useCircle(circleId) ?? {};
  const texts = useStrings();
  return (
    <NewCirclePanel
      image="assets/images/congrats.webp"
      title={texts.congrats}
      text={texts.newCircleCreated}
      extraContent={<CircleLinkRow link={shareLink} />}
      button={texts.awesome}
      onTap={onFinish}
    >
      <OmbrelText variant="medium16">{texts.nowDirectorOf(name)}</OmbrelText>
      {[texts.circleCustomFeedBenefit, texts.liveCircleChatBenefit, texts.appointModsBenefit].map(
        (benefit) => (
          <View key={benefit} style={styles.benefit}>
            <OmbrelImageAsset name="assets/images/star.webp" width={16} />
            <OmbrelText variant="regular14" color={colors.blueGrey[700]} style={styles.text}>
              {benefit}
            </OmbrelText>
          </View>
        ),
      )}
    </NewCirclePanel>
  );
}

const CircleLinkRow = ({ link }: { link: string }) => (
  <OmbrelPressable onTap={() => void shareOrCopy(link)} style={styles.link}>
    <OmbrelText variant="regular16" numberOfLines={1} style={styles.text}>
      {link}
    </OmbrelText>
    <OmbrelImageAsset name="assets/images/change_link.webp" width={16} />
  </OmbrelPressable>
);

const styles = StyleSheet.create({
  benefit: { flexDirection: 'row', gap: 12 },
  text: { flex: 1 },
  link: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 48,
    paddingHorizontal: 20,
    borderRadius: 24,
    backgroundColor: colors.grey[100],
  },
});
