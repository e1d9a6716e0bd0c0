'use no memo';

import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { OmbrelImageAsset } from '../src/assets/OmbrelImageAsset';
import { ScaledScreenPreview } from '../src/unused/ScaledScreenPreview';
import { PostActionPill } from '../src/unused/PostActionPill';
import { PostGridItem } from '../src/posts/PostGridItem';
import { VotePill } from '../src/unused/VotePill';
import { OmbrelText } from '../src/text/OmbrelText';
import { colors } from '../src/theme/colors';
import { useSamplePost } from './samplePosts';
import { useSamples } from './samples';
import { Stage } from './Stage';

/**
 * Passed where a tap has nothing to show; votes and selection have real handlers in the helpers
 * below.
 */
const nothing = () => {};
/**
 * Drives both the grid and the type of GridPost's kind, so an entry added here gets its own cell
 * and must be one that useSamplePost accepts.
 */
const kinds = ['text', 'image', 'link', 'poll'] as const;

/**
 * The background image is positioned absolutely and comes first, so it takes no room in the
 * wrapping row and the pills are drawn over it. The grid shows each kind once at rest, then text
 * and image again while selecting.
 */
export function FullScreenPosts() {
  return (
    <ScrollView>
      <Stage title="VotePill, PostActionPill: at rest, highlighted, loading">
        <View style={styles.picture}>
          <OmbrelImageAsset
            name="assets/images/welcome_circle_2.webp"
            fit="cover"
            style={styles.background}
          />
          <Votes />
          <Votes initialVote="up" />
          <PostActionPill label="comments" count="128" icon="assets/images/chat.webp" onTap={nothing} />
          <PostActionPill
            label="saves"
            count="1.2K"
            icon="assets/images/bookmark.webp"
            highlighted
            onTap={nothing}
          />
          <PostActionPill
            label="shares"
            count="14"
            icon="assets/images/upload.webp"
            highlighted
            loading
            onTap={nothing}
          />
        </View>
      </Stage>
      <Stage title="PostGridItem, also while posts are chosen">
        <View style={styles.grid}>
          {kinds.map((kind) => (
            <GridPost key={kind} kind={kind} />
          ))}
          <GridPost kind="text" isSelecting />
          <GridPost kind="image" isSelecting />
        </View>
      </Stage>
      <Stage title="ScaledScreenPreview">
        <View style={styles.preview}>
          <ScaledScreenPreview>
            <View style={styles.page}>
              <OmbrelText variant="bold34">A whole page</OmbrelText>
              <OmbrelText variant="regular16">with all that is on it</OmbrelText>
            </View>
          </ScaledScreenPreview>
        </View>
      </Stage>
    </ScrollView>
  );
}

function Votes({ initialVote }: { initialVote?: 'up' }) {
  // One value for both directions means that up and down can't be on together; undefined is
  // neither. Starting at up and tapping down leaves only down on. A second tap on the same side
  // keeps the vote, and the count stays 36 because it is a fixed text.
  const [vote, setVote] = useState<'up' | 'down' | undefined>(initialVote);
  return (
    <VotePill
      upvoted={vote === 'up'}
      downvoted={vote === 'down'}
      count="36"
      onUpvote={() => setVote('up')}
      onDownvote={() => setVote('down')}
    />
  );
}

/**
 * A component for each cell, because the sample hooks can't be called inside the map callback of
 * the grid, and so that each cell keeps its own selection.
 */
function GridPost({ kind, isSelecting }: { kind: (typeof kinds)[number]; isSelecting?: boolean }) {
  const post = useSamplePost(kind);
  const { person } = useSamples();
  // Only image cells start selected. Of the two cells in selecting mode, the text one therefore
  // shows the unselected look and the image one the selected look without a tap.
  const [isSelected, setSelected] = useState(kind === 'image');
  return (
    <View style={styles.cell}>
      <PostGridItem
        post={post}
        label={person}
        onTap={nothing}
        onAuthorTap={nothing}
        onSelect={() => setSelected(!isSelected)}
        isSelecting={isSelecting}
        isSelected={isSelected}
      />
    </View>
  );
}

/**
 * Two cells take 96% of the grid's width, leaving 4% for the gap of 8, so they sit side by side
 * from a width of 200 up, and a third wraps. The aspect ratio sets the height from the width: a
 * cell 165 wide is 250 high.
 */
const styles = StyleSheet.create({
  picture: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: 8,
    padding: 12,
    borderRadius: 16,
    overflow: 'hidden',
  },
  background: { position: 'absolute', left: 0, top: 0, width: '100%', height: '100%' },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  cell: { width: '48%', aspectRatio: 0.66 },
  preview: { width: 130, height: 280, borderWidth: 1, borderColor: colors.blueGrey[400] },
  page: { flex: 1, justifyContent: 'center', alignItems: 'center', backgroundColor: colors.blue[200] },
});
