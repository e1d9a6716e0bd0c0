import type { ViewStyle } from 'react-native';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { OmbrelSquareAvatar } from 'ombrel_ui_components/src/avatars/OmbrelSquareAvatar';
import { MaybePressable } from 'ombrel_ui_components/src/buttons/MaybePressable';
import { OmbrelBusyButton } from 'ombrel_ui_components/src/buttons/OmbrelBusyButton';
import { OmbrelButton } from 'ombrel_ui_components/src/buttons/OmbrelButton';
import { circleAvatarProps } from 'ombrel_ui_components/src/posts/postShapes';
import { ShrinkingHeader, ShrinkingView } from 'ombrel_ui_components/src/shrinking/ShrinkingHeader';
import { barHeight } from 'ombrel_ui_components/src/shrinking/ShrinkingTopBar';
import { VerifiedMark } from 'ombrel_ui_components/src/signs/VerifiedMark';
import { formatCompactCount } from 'ombrel_ui_components/src/text/formatCompactCount';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { useStrings } from '../../../../localization/strings';
import type { CircleStats } from '../../domain/circleStats';
import type { Circle } from '../../domain/circle';
import { CircleActions } from './CircleActions';
import type { CircleDetailsPresenter } from './CircleDetailsPresenter';
import { CircleTopBar, coverHeight } from './CircleTopBar';

interface Props {
  circle: Circle;
  stats: CircleStats | null | undefined;
  presenter: CircleDetailsPresenter;
  style?: ViewStyle;
}

/** A circle's details above its posts. As the user scrolls down, the name moves into the bar and the rest fades out. */
export function CollapsingCircleHeader({ circle, stats, presenter, style }: Props) {
  const { top } = useSafeAreaInsets();
  const { seeRulesAndMembers } = useStrings();
  const { openInfo } = presenter;
  return (
    <ShrinkingHeader
      collapsedHeight={top + barHeight}
      bar={<CircleTopBar circle={circle} presenter={presenter} />}
      style={[styles.header, style]}
    >
      <ShrinkingView opacity={[1, 0]} until={0.5} style={{ ...styles.body, paddingTop: top + coverHeight }}>
        <View style={styles.row}>
          <MaybePressable pointerOnly onTap={openInfo}>
            <OmbrelSquareAvatar
              {...circleAvatarProps(circle)}
              size={64}
              cornerRadius={16}
              backgroundColor={colors.blueGrey[400]}
            />
          </MaybePressable>
          <MaybePressable onTap={openInfo} style={styles.texts}>
            <View style={styles.nameRow}>
              <OmbrelText variant="medium18" role="heading" numberOfLines={3} style={styles.name}>
                {circle.name}
              </OmbrelText>
              {circle.isVerified && <VerifiedMark size={18} />}
            </View>
            <Counters circle={circle} />
          </MaybePressable>
          <JoinButton isJoined={circle.iJoined} onJoin={presenter.join} />
        </View>
        {circle.description !== '' && (
          <MaybePressable onTap={openInfo}>
            <OmbrelText variant="regular14" color={colors.blueGrey[700]} numberOfLines={8}>
              {circle.description}
            </OmbrelText>
          </MaybePressable>
        )}
        <MaybePressable onTap={openInfo} hitSlop={12} style={styles.rulesLink}>
          <OmbrelText variant="bold14" color={colors.blue[600]}>
            {seeRulesAndMembers}
          </OmbrelText>
        </MaybePressable>
        <CircleActions circle={circle} stats={stats} presenter={presenter} />
      </ShrinkingView>
    </ShrinkingHeader>
  );
}

function Counters({ circle }: { circle: Circle }) {
  const { membersCount, postsCount, viewsCount } = useStrings();
  const [posts, views] = [formatCompactCount(circle.postsCount), formatCompactCount(circle.viewsCount)];
  return (
    <>
      <OmbrelText variant="regular14" color={colors.blueGrey[700]}>
        {membersCount(formatCompactCount(circle.membersCount))}
      </OmbrelText>
      <OmbrelText variant="regular12" color={colors.blueGrey[600]}>
        {`${postsCount(posts)} • ${viewsCount(views)}`}
      </OmbrelText>
    </>
  );
}

function JoinButton({ isJoined, onJoin }: { isJoined: boolean; onJoin: () => Promise<void> }) {
  const { joinCapitalized, joinedCapitalized } = useStrings();
  if (!isJoined) return <OmbrelBusyButton title={joinCapitalized} padding={padding} onTap={onJoin} />;
  return (
    <OmbrelButton
      title={joinedCapitalized}
      style="outlined"
      contentColor={colors.blue[600]}
      padding={padding}
      opacity={1}
    />
  );
}

const padding = { left: 16, top: 8, right: 16, bottom: 8 };

const styles = StyleSheet.create({
  header: { backgroundColor: colors.grey[100] },
  body: { paddingHorizontal: 16, paddingBottom: 16, gap: 12 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingTop: 12 },
  texts: { flex: 1, gap: 2 },
  nameRow: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  name: { flexShrink: 1 },
  rulesLink: { alignSelf: 'flex-start' },
});
