import { StyleSheet, View } from 'react-native';
import { OmbrelImageAsset } from 'ombrel_ui_components/src/assets/OmbrelImageAsset';
import { PersonAvatar } from 'ombrel_ui_components/src/avatars/PersonAvatar';
import { OmbrelPressable } from 'ombrel_ui_components/src/buttons/OmbrelPressable';
import { OmbrelTag } from 'ombrel_ui_components/src/signs/OmbrelTag';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { useStrings } from '../../../localization/strings';
import type { DirectorCandidate } from '../domain/election';

interface Props {
  candidate: DirectorCandidate;
  /** Whether the user has selected this candidate. Omitted in the results, where candidates can't be selected. */
  isSelected?: boolean;
  onTap: () => void;
}

/** Gold, blue and purple, dark enough to be readable on white. */
const colorsByPosition = [undefined, colors.yellow[700], colors.blue[600], colors.purple[500]];

/** A candidate with their votes, in the results or in the list to vote from. */
export function VoteCandidateCard({ candidate, isSelected, onTap }: Props) {
  const { user, votesCount, votesPercent, position, margin } = candidate;
  const texts = useStrings();
  const isElected = position === 1;
  const isResult = isSelected === undefined;
  return (
    <OmbrelPressable
      role={isResult ? 'button' : 'radio'}
      checked={isSelected}
      onTap={onTap}
      style={[styles.card, isResult ? styles.result : isSelected ? styles.selected : styles.choice]}
    >
      <View style={styles.row}>
        <View>
          <PersonAvatar person={user} size={42} backgroundColor={colors.grey[300]} />
          {isElected && (
            <OmbrelImageAsset name="assets/images/green_checkmark.webp" width={16} style={styles.badge} />
          )}
        </View>
        <View style={styles.texts}>
          <OmbrelText variant="medium16" numberOfLines={2} color={colors.grey[900]}>
            {user.username}
          </OmbrelText>
          <OmbrelText variant="light14" color={colors.grey[600]}>
            {texts.percentOfAllVotes(votesPercent.toFixed(2))}
          </OmbrelText>
        </View>
        <OmbrelText variant="medium16" color={colorsByPosition[position] ?? colors.grey[700]}>
          {texts.votesCountText(String(votesCount)).trim()}
        </OmbrelText>
      </View>
      {isElected && isResult && (
        <View style={styles.elected}>
          <OmbrelText variant="light14" color={colors.grey[600]} style={styles.margin}>
            {margin > 0 && texts.marginText(String(margin))}
          </OmbrelText>
          <OmbrelTag
            text={texts.electedDirector}
            backgroundColor={colors.blue[600]}
            textStyle={styles.tagText}
            style={styles.tag}
          />
        </View>
      )}
    </OmbrelPressable>
  );
}

const styles = StyleSheet.create({
  card: { borderRadius: 16, paddingVertical: 12, backgroundColor: colors.grey[100] },
  result: { boxShadow: '0px 2px 8px 0px #0000000D' },
  // Border and margin are together as wide as the border of a selected card, so that the layout doesn't shift.
  choice: { borderWidth: 1, borderColor: colors.grey[300], margin: 2 },
  selected: { borderWidth: 3, borderColor: colors.blue[300] },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 16 },
  badge: { position: 'absolute', right: -2, bottom: -2 },
  texts: { flex: 1 },
  elected: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    marginTop: 8,
    marginHorizontal: 16,
    paddingTop: 8,
    borderTopWidth: 1,
    borderTopColor: colors.grey[300],
  },
  margin: { flex: 1 },
  tag: { borderRadius: 8 },
  tagText: { fontSize: 12, lineHeight: 14.4, fontWeight: '400' },
});
