/*
 * Shows the paged list components side by side, each fed by its own call of useSamplePages, so
 * loading in one section leaves the others alone. A component asks for more through loadMore, the
 * hook hands back a new list and request count, and the section rerenders with both. The count
 * stands in each section's title, which makes a repeated or needless request visible while
 * scrolling. The sections differ in what they ask of the hook and in how they lay out the items.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { OmbrelTextButton } from '../src/buttons/OmbrelTextButton';
import { OmbrelLoadMoreOnScroll } from '../src/lists/OmbrelLoadMoreOnScroll';
import { OmbrelPagedGridView } from '../src/lists/OmbrelPagedGridView';
import { OmbrelPagedListView } from '../src/lists/OmbrelPagedListView';
import { OmbrelRefreshable } from '../src/lists/OmbrelRefreshable';
import { PaginatedGroupedList } from '../src/unused/PaginatedGroupedList';
import { PaginatedPostList } from '../src/lists/PaginatedPostList';
import { CenteredMessage } from '../src/notices/CenteredMessage';
import { OmbrelText } from '../src/text/OmbrelText';
import { colors } from '../src/theme/colors';
import { useSamplePages } from './useSamplePages';

export function Lists() {
  // These lists scroll inside a page that scrolls too, which works only because Box gives each of
  // them a fixed height.
  return (
    <ScrollView>
      <PlainList />
      <RefusedPage />
      <ShortList />
      <Grid />
      <Groups />
      <Pager />
      <FreeContent />
    </ScrollView>
  );
}

/**
 * Defined once outside the components, so the lists get the same function on every render.
 */
const keyOf = ({ id }: { id: string }) => id;

/**
 * With its fixed height of 48, a box of 360 holds seven and a half rows without separators, so the
 * cut-off row shows that there is more below.
 */
function Row({ title }: { title: string }) {
  return (
    <View style={styles.row}>
      <OmbrelText variant="regular16">{title}</OmbrelText>
    </View>
  );
}

function PlainList() {
  // Refreshing, loading more and adding a row all go through this one object, so they act on the
  // same list and can be tried in any order, such as adding a row above after scrolling down.
  const pages = useSamplePages();
  return (
    <Box title="List, refreshable" requests={pages.requests}>
      <OmbrelRefreshable onRefresh={pages.refresh}>
        <OmbrelPagedListView
          testID="list"
          list={pages.list}
          keyOf={keyOf}
          onLoadMore={pages.loadMore}
          separator={<View style={styles.line} />}
          renderItem={({ title }) => <Row title={title} />}
        />
      </OmbrelRefreshable>
      <OmbrelTextButton title="a new row above" onTap={pages.addAbove} />
    </Box>
  );
}

function RefusedPage() {
  // Pages are counted from 0, so 1 refuses the second page: the first rows appear as usual and the
  // failure comes on loading further.
  const pages = useSamplePages({ refusedPage: 1 });
  return (
    <Box title="List whose second page is refused once" requests={pages.requests}>
      <OmbrelPagedListView
        testID="refused list"
        list={pages.list}
        keyOf={keyOf}
        onLoadMore={pages.loadMore}
        renderItem={({ title }) => <Row title={title} />}
      />
    </Box>
  );
}

function ShortList() {
  // A total of 0 leaves no items to render, so this section shows the empty element instead of
  // rows.
  const pages = useSamplePages({ total: 0 });
  return (
    <Box title="Nothing" requests={pages.requests}>
      <OmbrelPagedListView
        list={pages.list}
        keyOf={keyOf}
        onLoadMore={pages.loadMore}
        empty={<CenteredMessage text="nothing here" />}
        renderItem={({ title }) => <Row title={title} />}
      />
    </Box>
  );
}

function Grid() {
  const pages = useSamplePages({ name: 'cell' });
  // The cell view fills whatever room the grid gives it, so columns, gap and aspect ratio alone
  // decide its size. The padding belongs to the scrolled content and moves with it.
  return (
    <Box title="Grid" requests={pages.requests}>
      <OmbrelPagedGridView
        testID="grid"
        list={pages.list}
        keyOf={keyOf}
        onLoadMore={pages.loadMore}
        columns={3}
        gap={8}
        aspectRatio={0.9}
        contentContainerStyle={{ padding: 16 }}
        renderItem={({ title }) => (
          <View style={styles.cell}>
            <OmbrelText variant="regular14">{title}</OmbrelText>
          </View>
        )}
      />
    </Box>
  );
}

function Groups() {
  const pages = useSamplePages();
  // The group is worked out from the id, rounded down to a ten: id 23 gives 2.3, then 2, then
  // 'from 20', so 20 to 29 share a header. This needs ids that read as numbers; others would all
  // land in 'from NaN'.
  return (
    <Box title="Groups" requests={pages.requests}>
      <PaginatedGroupedList
        testID="groups"
        list={pages.list}
        keyOf={keyOf}
        groupOf={({ id }) => `from ${Math.floor(Number(id) / 10) * 10}`}
        onLoadMore={pages.loadMore}
        renderHeader={(group) => (
          <View style={styles.header}>
            <OmbrelText variant="semiBold14">{group}</OmbrelText>
          </View>
        )}
        renderItem={({ title }) => <Row title={title} />}
      />
    </Box>
  );
}

function Pager() {
  const pages = useSamplePages({ name: 'page' });
  // Odd ids are blue and even ones purple, so neighbouring pages with consecutive ids differ in
  // colour and the edge between them can be seen during a swipe.
  return (
    <Box title="One to a screen" requests={pages.requests}>
      <OmbrelRefreshable onRefresh={pages.refresh}>
        <PaginatedPostList
          testID="pager"
          list={pages.list}
          keyOf={keyOf}
          onLoadMore={pages.loadMore}
          renderItem={({ title, id }) => (
            <View
              style={[
                styles.page,
                { backgroundColor: Number(id) % 2 ? colors.blue[200] : colors.purple[200] },
              ]}
            >
              <OmbrelText variant="bold30">{title}</OmbrelText>
            </View>
          )}
        />
      </OmbrelRefreshable>
    </Box>
  );
}

function FreeContent() {
  // A total of 30 keeps this list short, since the section maps over all loaded items itself and
  // every chip stays mounted. The wrapper gets the list only to decide about loading; what is
  // drawn is up to the children.
  const pages = useSamplePages({ total: 30, name: 'chip' });
  return (
    <Box title="Free content" requests={pages.requests}>
      <OmbrelLoadMoreOnScroll list={pages.list} onLoadMore={pages.loadMore}>
        <View style={styles.chips}>
          {pages.list.items.map(({ id, title }) => (
            <OmbrelText key={id} variant="medium14">
              {title}
            </OmbrelText>
          ))}
        </View>
      </OmbrelLoadMoreOnScroll>
    </Box>
  );
}

/**
 * Frames one section and puts the running number of requests in its title, so that it changes in
 * place as the list loads.
 */
function Box({ title, requests, children }: { title: string; requests: number; children: ReactNode }) {
  return (
    <View style={styles.stage}>
      <OmbrelText variant="semiBold12" color={colors.blueGrey[600]}>
        {`${title}: ${requests} requests`}
      </OmbrelText>
      <View style={styles.box}>{children}</View>
    </View>
  );
}

/**
 * The box height is what gives each list an area to scroll in. Pages and cells use flex instead,
 * to fill the space that their list hands them.
 */
const styles = StyleSheet.create({
  stage: { padding: 16, gap: 12 },
  box: { height: 360, backgroundColor: colors.grey[100], borderRadius: 16, overflow: 'hidden' },
  row: { height: 48, paddingHorizontal: 16, justifyContent: 'center' },
  line: { height: 1, marginLeft: 16, backgroundColor: colors.grey[300] },
  cell: {
    flex: 1,
    borderRadius: 12,
    backgroundColor: colors.blue[100],
    alignItems: 'center',
    justifyContent: 'center',
  },
  header: { padding: 8, paddingHorizontal: 16, backgroundColor: colors.blueGrey[300] },
  page: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 12, padding: 16 },
});
