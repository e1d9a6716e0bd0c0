import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { OmbrelAppBar } from 'ombrel_ui_components/src/bars/OmbrelAppBar';
import { OmbrelBusyButton } from 'ombrel_ui_components/src/buttons/OmbrelBusyButton';
import { AboveKeyboard } from 'ombrel_ui_components/src/layout/AboveKeyboard';
import { readingColumn } from 'ombrel_ui_components/src/layout/readingColumn';
import { OmbrelPagedListView } from 'ombrel_ui_components/src/lists/OmbrelPagedListView';
import { CenteredMessage } from 'ombrel_ui_components/src/notices/CenteredMessage';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { SearchableRows } from '../../../../core/lists/SearchableRows';
import { ListSearchField } from '../../../../core/lists/ListSearchField';
import type { Id } from '../../../../core/paging';
import { usePresenter } from '../../../../core/state/usePresenter';
import { useStore } from '../../../../core/state/useStore';
import { useStrings } from '../../../../localization/strings';
import { VoteCandidateCard } from '../VoteCandidateCard';
import { DirectorVotePresenter } from './DirectorVotePresenter';

/** Searches for a member to vote for as director. */
export default function DirectorVotePage({ circleId }: { circleId: Id }) {
  const [{ selectedId }, presenter] = usePresenter(DirectorVotePresenter, circleId);
  const { list } = useStore(presenter.candidates.state);
  const { voteForDirectorTitle, searchUser, selectDirector, nothingToShow, voteAction } = useStrings();
  const { bottom } = useSafeAreaInsets();
  // A row re-renders only when its item changes, so the item has to include `isSelected`.
  const items = list.items.map((candidate) => ({
    candidate,
    isSelected: candidate.user.id === selectedId,
  }));
  return (
    <AboveKeyboard style={styles.page}>
      <OmbrelAppBar titleText={voteForDirectorTitle} />
      <View style={styles.header}>
        <ListSearchField list={presenter.candidates} hint={searchUser} />
        <OmbrelText variant="regular16" color={colors.grey[600]}>
          {selectDirector}
        </OmbrelText>
      </View>
      <View role="radiogroup" aria-label={selectDirector} style={styles.list}>
        <SearchableRows list={presenter.candidates} style={styles.searchResults}>
          <OmbrelPagedListView
            list={{ ...list, items }}
            keyOf={({ candidate }) => candidate.user.id}
            onLoadMore={presenter.candidates.loadNextPage}
            separator={<View style={styles.gap} />}
            contentContainerStyle={styles.cards}
            empty={<CenteredMessage text={nothingToShow} />}
            renderItem={({ candidate, isSelected }) => (
              <VoteCandidateCard
                candidate={candidate}
                isSelected={isSelected}
                onTap={() => presenter.toggleCandidate(candidate.user.id)}
              />
            )}
          />
        </SearchableRows>
      </View>
      <View style={[styles.footer, { paddingBottom: bottom + 12 }]}>
        <OmbrelBusyButton
          title={voteAction}
          wide
          onTap={selectedId === undefined ? undefined : presenter.voteForSelected}
        />
      </View>
    </AboveKeyboard>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.grey[100] },
  header: { ...readingColumn, gap: 18, paddingHorizontal: 16, paddingTop: 12 },
  list: { ...readingColumn, flex: 1 },
  searchResults: { flex: 1 },
  cards: { paddingHorizontal: 14, paddingVertical: 12 },
  gap: { height: 12 },
  footer: { ...readingColumn, paddingHorizontal: 24, paddingTop: 12 },
});
