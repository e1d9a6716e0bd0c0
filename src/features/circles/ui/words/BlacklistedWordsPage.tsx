import { StyleSheet, View } from 'react-native';
import { OmbrelAppBar } from 'ombrel_ui_components/src/bars/OmbrelAppBar';
import { OmbrelImageButton } from 'ombrel_ui_components/src/buttons/OmbrelImageButton';
import { AboveKeyboard } from 'ombrel_ui_components/src/layout/AboveKeyboard';
import { readingColumn } from 'ombrel_ui_components/src/layout/readingColumn';
import { OmbrelPagedListView } from 'ombrel_ui_components/src/lists/OmbrelPagedListView';
import { CenteredMessage } from 'ombrel_ui_components/src/notices/CenteredMessage';
import { OmbrelListTile } from 'ombrel_ui_components/src/rows/OmbrelListTile';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { useFeature } from '../../../../core/feature_flags/useFeature';
import { SearchableRows } from '../../../../core/lists/SearchableRows';
import { ListSearchField } from '../../../../core/lists/ListSearchField';
import type { Id } from '../../../../core/paging';
import { usePresenter } from '../../../../core/state/usePresenter';
import { useStore } from '../../../../core/state/useStore';
import { useStrings } from '../../../../localization/strings';
import { BlacklistedWordsPresenter } from './BlacklistedWordsPresenter';

/** The words that can't be used in a circle. */
export default function BlacklistedWordsPage({ circleId }: { circleId: Id }) {
  const [, presenter] = usePresenter(BlacklistedWordsPresenter, circleId);
  const { list } = useStore(presenter.words.state);
  const texts = useStrings();
  const canSearch = useFeature('searchBlacklistWordsEnabled');
  return (
    <AboveKeyboard style={styles.page}>
      <OmbrelAppBar
        titleText={texts.blacklistedWords}
        actions={[
          <OmbrelImageButton
            key="add"
            label={texts.addWordToBlacklist}
            asset="assets/images/add.webp"
            onTap={() => presenter.edit('')}
          />,
        ]}
      />
      {canSearch && (
        <View style={styles.search}>
          <ListSearchField list={presenter.words} hint={texts.search} />
        </View>
      )}
      <SearchableRows list={presenter.words} style={styles.list}>
        <OmbrelPagedListView
          list={list}
          keyOf={(word) => word}
          onLoadMore={presenter.words.loadNextPage}
          separator={<View style={styles.separator} />}
          empty={<CenteredMessage text={texts.nothingToShow} />}
          renderItem={(word) => <WordRow word={word} presenter={presenter} />}
        />
      </SearchableRows>
    </AboveKeyboard>
  );
}

function WordRow({ word, presenter }: { word: string; presenter: BlacklistedWordsPresenter }) {
  const { editNamed, deleteWord } = useStrings();
  return (
    <OmbrelListTile
      title={word}
      height={56}
      trailing={
        <View style={styles.buttons}>
          <OmbrelImageButton
            label={editNamed(word)}
            asset="assets/images/edit.webp"
            iconColor={colors.lightBlue[600]}
            size={44}
            onTap={() => presenter.edit(word)}
          />
          <OmbrelImageButton
            label={`${deleteWord}, ${word}`}
            asset="assets/images/delete_solid.webp"
            iconColor={colors.red[500]}
            size={44}
            onTap={() => void presenter.delete(word)}
          />
        </View>
      }
    />
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.grey[100] },
  search: { ...readingColumn, paddingHorizontal: 16, paddingBottom: 8 },
  list: { ...readingColumn, flex: 1 },
  separator: { height: 1, marginHorizontal: 16, backgroundColor: colors.blueGrey[300] },
  buttons: { flexDirection: 'row' },
});
