import { StyleSheet, View } from 'react-native';
import { OmbrelPagedListView } from '../src/lists/OmbrelPagedListView';
import { PostActionBar } from '../src/posts/PostActionBar';
import { PostContentView } from '../src/posts/PostContentView';
import { PostAuthorRow } from '../src/posts/PostListRow';
import { OmbrelListTile } from '../src/rows/OmbrelListTile';
import { colors } from '../src/theme/colors';
import { useSamplePost } from './samplePosts';

const nothing = () => {};
const kinds = ['text', 'image', 'shortText', 'person', 'link', 'poll'] as const;

type Row = { id: string; kind: (typeof kinds)[number] };

/** A completely loaded feed with 5,000 mixed rows, or with `?rows=`. Used to measure the speed of lists. */
export function LongList() {
  const count = Number(new URLSearchParams(location.search).get('rows') ?? 5000);
  const items = Array.from({ length: count }, (_, i): Row => ({
    id: `${i}`,
    kind: kinds[i % kinds.length]!,
  }));
  return (
    <OmbrelPagedListView
      list={{ items, pageInfo: { hasNextPage: false, needsRetry: false } }}
      keyOf={({ id }) => id}
      getItemType={({ kind }) => kind}
      onLoadMore={async () => {}}
      renderItem={(row) => <MixedRow {...row} />}
    />
  );
}

function MixedRow({ id, kind }: Row) {
  const post = useSamplePost(kind === 'person' ? 'text' : kind);
  const name = `${post.author.username} ${id}`;
  if (kind === 'person') {
    return (
      <View testID="row">
        <OmbrelListTile title={name} subtitle="joined last week" onTap={nothing} style={styles.person} />
      </View>
    );
  }
  return (
    <View testID="row" style={styles.post}>
      <View style={styles.inset}>
        <PostAuthorRow
          post={{ ...post, author: { ...post.author, username: name } }}
          time="3 hours ago"
          onOpen={nothing}
        />
      </View>
      <PostContentView post={post} onPollVote={nothing} />
      <PostActionBar {...actions} post={post} overlay="dark" style={styles.inset} />
    </View>
  );
}

const actions = { onLike: nothing, onDislike: nothing, onComments: nothing, onShare: nothing };

const styles = StyleSheet.create({
  post: { paddingVertical: 12, gap: 8, borderBottomWidth: 1, borderColor: colors.blueGrey[400] },
  inset: { marginHorizontal: 16 },
  person: { marginHorizontal: 16, marginVertical: 8 },
});
