import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { OmbrelImageOrEmojiAvatar } from 'ombrel_ui_components/src/avatars/OmbrelImageOrEmojiAvatar';
import { OmbrelPressable } from 'ombrel_ui_components/src/buttons/OmbrelPressable';
import { OmbrelPagedGridView } from 'ombrel_ui_components/src/lists/OmbrelPagedGridView';
import { CenteredMessage } from 'ombrel_ui_components/src/notices/CenteredMessage';
import { circleAvatarProps } from 'ombrel_ui_components/src/posts/postShapes';
import { OmbrelLoader } from 'ombrel_ui_components/src/signs/OmbrelLoader';
import { centeredText } from 'ombrel_ui_components/src/text/centeredText';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { SearchableRows } from '../../../../core/lists/SearchableRows';
import type { Id } from '../../../../core/paging';
import type { SearchedList } from '../../../../core/lists/SearchedList';
import { useStore } from '../../../../core/state/useStore';
import { useStrings } from '../../../../localization/strings';
import { useCircle } from '../../../circles/domain/CircleStore';
import { PodCount } from '../shared/PodCount';

interface Props {
  title: string;
  description: string;
  circles: SearchedList<Id, unknown>;
  /** The circle for which a request is in flight. */
  busyId?: Id;
  onSelect: (circleId: Id) => void;
}

/** On narrower phones, names need two lines, and so taller tiles. */
const minWidthForOneLineNames = 360;

/** A grid of circles to choose one from. */
export function CircleChoiceGrid({ title, description, circles, busyId, onSelect }: Props) {
  const { list } = useStore(circles.state);
  const { noCirclesFound } = useStrings();
  const { width } = useWindowDimensions();
  return (
    <SearchableRows list={circles} style={styles.choices}>
      <OmbrelPagedGridView
        list={list}
        keyOf={(id) => id}
        columns={3}
        aspectRatio={width < minWidthForOneLineNames ? 0.8 : 0.9}
        gap={8}
        onLoadMore={circles.loadNextPage}
        contentContainerStyle={styles.content}
        empty={<CenteredMessage text={noCirclesFound} />}
        header={
          <View style={styles.header}>
            <OmbrelText variant="semiBold18" role="heading" color={colors.blueGrey[800]} numberOfLines={2}>
              {title}
            </OmbrelText>
            <OmbrelText variant="regular16" color={colors.blueGrey[700]} numberOfLines={4}>
              {description}
            </OmbrelText>
          </View>
        }
        renderItem={(id) => <CircleChoice circleId={id} isBusy={id === busyId} onTap={() => onSelect(id)} />}
      />
    </SearchableRows>
  );
}

function CircleChoice({ circleId, isBusy, onTap }: { circleId: Id; isBusy: boolean; onTap: () => void }) {
  const circle = useCircle(circleId);
  if (!circle) return null;
  return (
    <OmbrelPressable busy={isBusy} onTap={onTap} style={styles.tile}>
      {isBusy ? (
        <OmbrelLoader size={40} />
      ) : (
        <OmbrelImageOrEmojiAvatar {...circleAvatarProps(circle)} size={40} emojiSize={20} />
      )}
      <OmbrelText variant="semiBold14" numberOfLines={2} style={centeredText}>
        {circle.name}
      </OmbrelText>
      <PodCount icon="assets/images/community.webp" count={circle.membersCount} />
    </OmbrelPressable>
  );
}

const styles = StyleSheet.create({
  choices: { flex: 1 },
  content: { paddingHorizontal: 20, paddingVertical: 20 },
  header: {
    marginHorizontal: 4,
    marginBottom: 20,
    paddingHorizontal: 20,
    paddingVertical: 16,
    gap: 6,
    borderRadius: 16,
    backgroundColor: colors.blueGrey[300],
  },
  tile: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'space-evenly',
    paddingHorizontal: 4,
    borderWidth: 1.5,
    borderColor: colors.blueGrey[400],
    borderRadius: 12,
    backgroundColor: colors.grey[100],
  },
});
