'use no memo';

import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { OmbrelImageAsset } from '../src/assets/OmbrelImageAsset';
import { GradientShade } from '../src/images/GradientShade';
import { TwoAnswerPoll } from '../src/polls/TwoAnswerPoll';
import { ExpandableCaption } from '../src/posts/ExpandableCaption';
import { FullTextReader } from '../src/posts/FullTextReader';
import { LinkPreviewCard } from '../src/posts/LinkPreviewCard';
import { PostActionBar } from '../src/posts/PostActionBar';
import { PostActionRail } from '../src/posts/PostActionRail';
import { PostContentView } from '../src/posts/PostContentView';
import { PostGridTile } from '../src/posts/PostGridTile';
import { PostHeader } from '../src/posts/PostHeader';
import { PostAuthorRow, PostCircleRow } from '../src/posts/PostListRow';
import type { Poll, Post } from '../src/posts/postShapes';
import { TextPostCard } from '../src/posts/TextPostCard';
import { TextPostFullView } from '../src/unused/TextPostFullView';
import { TextPostTile } from '../src/unused/TextPostTile';
import { textPostGradient } from '../src/posts/textPostGradient';
import { LinkTileText, TileText } from '../src/posts/tileTexts';
import { colors } from '../src/theme/colors';
import { photo } from './photo';
import { useSampleCircle, useSamplePost } from './samplePosts';
import { Stage } from './Stage';

const nothing = () => {};
const TIME = '3 hours ago';

export function Posts() {
  return (
    <ScrollView>
      <Headers />
      <Actions />
      <Polls />
      <TextCards />
      <Bodies />
      <Tiles />
    </ScrollView>
  );
}

function Headers() {
  const post = useSamplePost();
  const picture = useSamplePost('image');
  const circle = useSampleCircle();
  return (
    <>
      <Stage title="Headers">
        <PostHeader post={post} time={TIME} onAuthorTap={nothing} />
        <PostAuthorRow post={post} time={TIME} onOpen={nothing} onMore={nothing} />
        <PostAuthorRow post={post} time="" />
        <PostCircleRow circle={circle} post={post} time={TIME} onOpen={nothing} onMore={nothing} />
      </Stage>
      <View style={styles.picture}>
        <OmbrelImageAsset name="assets/images/welcome_circle_2.webp" fit="cover" style={styles.background} />
        <GradientShade look="bar" />
        <GradientShade look="caption" />
        <View style={styles.rail}>
          <PostActionRail post={picture} {...votes} onSave={nothing} />
        </View>
        <PostHeader post={picture} time={TIME} onAuthorTap={nothing} style={styles.inset} />
        <ExpandableCaption text={getText(post)} maxLines={2} hasShadow />
        <PostActionBar post={picture} {...votes} onSave={nothing} style={styles.inset} />
      </View>
    </>
  );
}

const getText = ({ content }: Post) => (content.type === 'TEXT' ? content.text : '');
const votes = { onLike: nothing, onDislike: nothing, onComments: nothing, onShare: nothing };

function Actions() {
  const [mine, setMine] = useState<Post['reactions']['mine']>('none');
  const [saved, setSaved] = useState(false);
  const post = useSamplePost('text', { reactions: { mine, likes: 3, dislikes: 5 }, saved });
  const popularPost = useSamplePost('text', {
    reactions: { mine: 'dislike', likes: 12_345, dislikes: 5 },
    saved: true,
    counters: { saves: 1234, shares: 12_345, comments: 98_765, impressions: 0 },
  });
  const react = (reaction: typeof mine) => () => setMine(mine === reaction ? 'none' : reaction);
  return (
    <Stage title="Actions">
      <PostActionBar
        post={post}
        onLike={react('like')}
        onDislike={react('dislike')}
        onComments={nothing}
        onShare={nothing}
        onSave={() => setSaved(!saved)}
      />
      <PostActionBar post={popularPost} {...votes} onSave={nothing} />
      <PostActionBar post={post} {...votes} />
    </Stage>
  );
}

function Polls() {
  const { content } = useSamplePost('poll');
  const [poll, setPoll] = useState(content as Poll);
  const vote = (index: 0 | 1) => {
    const votedAnswer = poll.answers[index]!.id;
    const answers = poll.answers.map((answer) => ({
      ...answer,
      votesCount:
        answer.votesCount + Number(answer.id === votedAnswer) - Number(answer.id === poll.votedAnswer),
    }));
    setPoll({ ...poll, answers, votedAnswer, votesTotal: 14 });
  };
  const answersWithoutImages = poll.answers.map((answer) => ({ ...answer, imageUrl: '' }));
  return (
    <Stage title="Polls">
      <View style={styles.poll}>
        <TwoAnswerPoll
          poll={poll}
          onVote={(side) => vote(side === 'left' ? 0 : 1)}
          voter={{ id: '1', profileImage: photo }}
          hasRoundCorners
        />
      </View>
      <View style={styles.poll}>
        <TwoAnswerPoll
          poll={{ ...poll, answers: answersWithoutImages, votedAnswer: '' }}
          onVote={nothing}
          hasRoundCorners
        />
      </View>
      <View style={styles.poll}>
        <TwoAnswerPoll poll={{ ...poll, votedAnswer: '' }} onVote={nothing} isBusy />
      </View>
    </Stage>
  );
}

function TextCards() {
  const post = useSamplePost();
  const short = useSamplePost('shortText');
  const text = getText(post);
  const header = <PostHeader post={post} time={TIME} overlay="light" />;
  return (
    <Stage title="Text posts">
      <View testID="long text" style={styles.slot}>
        <TextPostCard text={text} color="green" header={header} onExpand={nothing} />
      </View>
      <View style={styles.slot}>
        <TextPostCard text={text} color="purple" header={header} />
      </View>
      <View testID="short text" style={styles.slot}>
        <TextPostCard text={getText(short)} color="none" header={header} onExpand={nothing} />
      </View>
      <View style={styles.screen}>
        {short.content.type === 'TEXT' && (
          <TextPostFullView content={short.content} header={header} onExpand={nothing}>
            <PostActionBar post={short} {...votes} style={styles.inset} />
          </TextPostFullView>
        )}
      </View>
      <View style={styles.slot}>
        <FullTextReader text={text} onCollapse={nothing} />
      </View>
      <View style={styles.tiles}>
        <TextPostTile text={text} caption={TIME} color="yellow" height={230} />
        <TextPostTile text="" title="Six words that fill three lines" color="red" height={230} />
      </View>
      <TextPostTile text="" color="yellow" secondColor="blue" height={120} />
    </Stage>
  );
}

function Bodies() {
  const posts = [
    useSamplePost('text'),
    useSamplePost('image'),
    useSamplePost('link'),
    useSamplePost('poll'),
    useSamplePost('text', { deleted: true }),
  ];
  return (
    <Stage title="Bodies of each kind">
      {posts.map((post, i) => (
        <View key={i} style={styles.card}>
          <PostContentView post={post} onPollVote={nothing} onLinkTap={nothing} />
        </View>
      ))}
      <LinkPreviewCard
        url="https://example.org"
        metadata={{ title: '', description: '', imageUrl: '' }}
        height={160}
        onTap={nothing}
      />
    </Stage>
  );
}

function Tiles() {
  const post = useSamplePost('link');
  const [isSelecting, setSelecting] = useState(false);
  const tile = {
    authorName: post.author.username,
    author: post.author,
    viewsCount: 1500,
    onTap: nothing,
    onAuthorTap: nothing,
    isSelecting,
    onSelect: () => setSelecting(!isSelecting),
  };
  return (
    <Stage title="Tiles">
      <View style={[styles.tiles, styles.tileRow]}>
        <PostGridTile
          {...tile}
          content={<View style={[styles.background, textPostGradient('purple')]} />}
          text={<TileText text={getText(useSamplePost())} />}
        />
        <PostGridTile
          {...tile}
          isSelecting
          isSelected
          content={
            <OmbrelImageAsset
              name="assets/images/welcome_circle_2.webp"
              fit="cover"
              style={styles.background}
            />
          }
          text={post.content.type === 'LINK' && <LinkTileText {...post.content.metadata} />}
        />
      </View>
    </Stage>
  );
}

const styles = StyleSheet.create({
  picture: { padding: 16, paddingHorizontal: 0, gap: 12, alignItems: 'stretch', overflow: 'hidden' },
  background: { ...StyleSheet.absoluteFill, width: '100%', height: '100%' },
  rail: { alignSelf: 'flex-end', marginRight: 8 },
  inset: { marginHorizontal: 16 },
  poll: { height: 300 },
  slot: { height: 230 },
  screen: { height: 620, marginHorizontal: -16 },
  card: { backgroundColor: colors.grey[100], borderRadius: 16, overflow: 'hidden' },
  tiles: { flexDirection: 'row', gap: 8 },
  tileRow: { height: 260 },
});
