import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { PersonAvatar } from 'ombrel_ui_components/src/avatars/PersonAvatar';
import { OmbrelAppBar } from 'ombrel_ui_components/src/bars/OmbrelAppBar';
import { OmbrelButton } from 'ombrel_ui_components/src/buttons/OmbrelButton';
import { OmbrelTextButton } from 'ombrel_ui_components/src/buttons/OmbrelTextButton';
import { CirclePickerList } from 'ombrel_ui_components/src/circles/CirclePickerList';
import { AboveKeyboard } from 'ombrel_ui_components/src/layout/AboveKeyboard';
import { readingColumn } from 'ombrel_ui_components/src/layout/readingColumn';
import { OmbrelListTile } from 'ombrel_ui_components/src/rows/OmbrelListTile';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { SearchableRows } from '../../../../core/lists/SearchableRows';
import { ListSearchField } from '../../../../core/lists/ListSearchField';
import { listOf } from '../../../../core/paging';
import { UserStore } from '../../../../core/session/UserStore';
import { usePresenter } from '../../../../core/state/usePresenter';
import { useStore } from '../../../../core/state/useStore';
import { locate } from '../../../../dependency_injection/locator';
import { useStrings } from '../../../../localization/strings';
import type { PostType } from '../../domain/post';
import { PostToPresenter } from './PostToPresenter';

const foldedCircleCount = 5;

/** The page where the author chooses to post on their profile or in a circle. */
export default function PostToPage({ kind }: { kind: PostType }) {
  const [{ showsAll }, presenter] = usePresenter(PostToPresenter, kind);
  const { list } = useStore(presenter.circles.state);
  const { user } = useStore(locate(UserStore));
  const texts = useStrings();
  // In landscape, a phone has no room for the "see more" button, so all circles are listed.
  const isTallScreen = useWindowDimensions().height > 500;
  const isFolded = !showsAll && isTallScreen && list.items.length > 0;
  return (
    <AboveKeyboard style={styles.page}>
      <OmbrelAppBar
        titleText={texts.postToMenuItem}
        backIcon="assets/images/sidebar_menu_close.webp"
        actions={[
          <OmbrelTextButton
            key="new"
            title={texts.newCircle}
            textStyle={styles.newCircle}
            style={styles.atEdge}
            onTap={presenter.createCircle}
          />,
        ]}
      />
      <View style={styles.content}>
        <Label text={texts.profileMenuItem} />
        <OmbrelListTile
          title={texts.myProfileMenuItem}
          leading={<PersonAvatar person={user} size={35} contentFit="cover" />}
          onTap={presenter.publishOnProfile}
        />
        <View style={styles.divider} />
        <Label text={texts.circlesMenuItem} />
        <View style={styles.search}>
          <ListSearchField list={presenter.circles} hint={texts.searchForCommunity} />
        </View>
        <SearchableRows list={presenter.circles} style={styles.circles}>
          <CirclePickerList
            circles={isFolded ? listOf(list.items.slice(0, foldedCircleCount)) : list}
            onLoadMore={presenter.circles.loadNextPage}
            onSelect={({ id }) => presenter.publishInCircle(id)}
            isRecent={({ isRecent }) => isRecent}
          />
        </SearchableRows>
        {isFolded && (
          <View style={styles.more}>
            <OmbrelButton
              title={texts.seeMore}
              style="outlined"
              wide
              contentColor={colors.blueGrey[800]}
              borderColor={colors.blueGrey[400]}
              onTap={presenter.showAll}
            />
          </View>
        )}
      </View>
    </AboveKeyboard>
  );
}

const Label = ({ text }: { text: string }) => (
  <OmbrelText variant="medium16" role="heading" color={colors.grey[600]} style={styles.label}>
    {text}
  </OmbrelText>
);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.grey[100] },
  newCircle: { fontSize: 16, lineHeight: 19.2, fontWeight: '500', color: colors.blue[600] },
  atEdge: { marginHorizontal: -12 },
  content: { ...readingColumn, flex: 1 },
  label: { paddingHorizontal: 16, paddingVertical: 8 },
  divider: { height: 1, marginVertical: 12, backgroundColor: colors.grey[300] },
  search: { paddingHorizontal: 16, paddingVertical: 8 },
  circles: { flex: 1 },
  more: { paddingHorizontal: 16, paddingVertical: 16 },
});
