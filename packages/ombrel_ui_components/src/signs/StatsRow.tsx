import { StyleSheet, View } from 'react-native';
import { MaybePressable } from '../buttons/MaybePressable';
import { useUiTexts } from '../OmbrelUiProvider';
import { formatCompactCount } from '../text/formatCompactCount';
import { OmbrelText } from '../text/OmbrelText';
import { colors } from '../theme/colors';
import { OmbrelLoader } from './OmbrelLoader';

type StatType = 'likes' | 'followers' | 'views' | 'posts' | 'members';

type Props = {
  entries: readonly { type: StatType; value: number }[];
  isLoading?: boolean;
  onStatTap?: (type: StatType) => void;
};

/** A few counters of a circle or a member, side by side. */
export function StatsRow({ entries, isLoading, onStatTap }: Props) {
  const { likes, followersLabel, views, postsLower, membersLower } = useUiTexts();
  const labels = { likes, followers: followersLabel, views, posts: postsLower, members: membersLower };
  return (
    <View style={styles.row}>
      {entries.map(({ type, value }) => (
        <View key={type} style={styles.stat}>
          {isLoading ? (
            <OmbrelLoader />
          ) : (
            <MaybePressable onTap={onStatTap && (() => onStatTap(type))}>
              <OmbrelText variant="light12" color={colors.grey[800]} numberOfLines={1}>
                {labels[type]}
              </OmbrelText>
              <OmbrelText variant="bold18">{formatCompactCount(value)}</OmbrelText>
            </MaybePressable>
          )}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: 12 },
  stat: { flexShrink: 1, minHeight: 40 },
});
