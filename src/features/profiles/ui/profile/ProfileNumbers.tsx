import { StyleSheet, View } from 'react-native';
import { OmbrelImageAsset } from 'ombrel_ui_components/src/assets/OmbrelImageAsset';
import { OmbrelPressable } from 'ombrel_ui_components/src/buttons/OmbrelPressable';
import { formatCompactCount } from 'ombrel_ui_components/src/text/formatCompactCount';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { softTextShadow } from 'ombrel_ui_components/src/theme/textShadows';
import type { Id } from '../../../../core/paging';
import { useStrings } from '../../../../localization/strings';
import { commentVibe, postVibe, type ContentCounters } from '../../domain/contentStats';
import { useFollowableUser } from '../../domain/PeopleStore';
import { openVibeCheck } from '../sheets/openVibeCheck';

interface Props {
  userId: Id;
  /** Undefined until loaded: 0 would be wrong. */
  views?: number;
  counters?: ContentCounters;
  onFollowersTap: () => void;
}

/** A user's vibe, followers and views, on top of their cover. */
export function ProfileNumbers({ userId, views, counters, onFollowersTap }: Props) {
  const followers = useFollowableUser(userId)?.followers ?? 0;
  const { vibeLabel, followersCapitalized, viewsCapitalized } = useStrings();
  return (
    <View style={styles.row}>
      <OmbrelPressable
        onTap={counters && (() => void openVibeCheck(counters))}
        hitSlop={12}
        style={styles.stat}
      >
        <OmbrelImageAsset
          name="assets/images/stats_vibe.webp"
          width={16}
          color="#FFFFFF"
          style={styles.icon}
        />
        <Stat count={counters && postVibe(counters) + commentVibe(counters)} label={vibeLabel} />
      </OmbrelPressable>
      <OmbrelPressable onTap={onFollowersTap} hitSlop={12} style={styles.stat}>
        <Stat count={followers} label={followersCapitalized(followers)} />
      </OmbrelPressable>
      <View style={styles.stat}>
        <Stat count={views} label={viewsCapitalized} />
      </View>
    </View>
  );
}

function Stat({ count, label }: { count: number | undefined; label: string }) {
  return (
    <>
      <OmbrelText variant="semiBold14" style={styles.text}>
        {count === undefined ? '–' : formatCompactCount(count)}
      </OmbrelText>
      <OmbrelText variant="light14" numberOfLines={1} style={[styles.text, styles.shrinks]}>
        {label}
      </OmbrelText>
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: 8, paddingHorizontal: 24 },
  stat: { flexDirection: 'row', alignItems: 'center', flexShrink: 1, gap: 3 },
  icon: { marginRight: 3 },
  text: { color: '#FFFFFF', ...softTextShadow },
  shrinks: { flexShrink: 1 },
});
