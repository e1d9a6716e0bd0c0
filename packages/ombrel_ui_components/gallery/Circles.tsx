'use no memo';

import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { FeedTopBar } from '../src/unused/FeedTopBar';
import { OmbrelTextButton } from '../src/buttons/OmbrelTextButton';
import { CircleListRow } from '../src/circles/CircleListRow';
import { CirclePickerList } from '../src/circles/CirclePickerList';
import { CirclePill } from '../src/circles/CirclePill';
import { FeedBody } from '../src/unused/FeedBody';
import { BlackLoadingPage, CenteredTransparentPage } from '../src/layout/plainPages';
import { EmptyPostsCard } from '../src/notices/EmptyPostsCard';
import { RestrictionNotice } from '../src/notices/RestrictionNotice';
import { OmbrelText } from '../src/text/OmbrelText';
import { colors } from '../src/theme/colors';
import { photo } from './photo';
import { useSampleCircle } from './samplePosts';
import { Stage } from './Stage';

const nothing = () => {};
const simulateRequest = () => new Promise((resolve) => setTimeout(resolve, 800));

export function Circles() {
  const circle = useSampleCircle();
  const joinedCircle = useSampleCircle({ imageFile: photo, iJoined: true, isVerified: false });
  const pill = { circle, onTap: nothing, onJoin: nothing };
  const [state, setState] = useState<'loading' | 'empty' | 'posts'>('empty');
  const nextState = { loading: 'empty', empty: 'posts', posts: 'loading' } as const;
  return (
    <ScrollView>
      <Stage title="Circles">
        <CirclePill {...pill} isBordered />
        <CirclePill circle={{ ...joinedCircle, name: 'a' }} onTap={nothing} isBordered />
        <CircleListRow circle={circle} onTap={nothing} isRecent />
        <CircleListRow circle={joinedCircle} onTap={nothing} />
        <View style={styles.list}>
          <CirclePickerList
            circles={{ items: [], pageInfo: { hasNextPage: false, needsRetry: false } }}
            onLoadMore={simulateRequest}
            onSelect={nothing}
          />
        </View>
      </Stage>
      <Stage title="Over a feed">
        <FeedTopBar overlay="dark" onSettings={nothing} pill={pill} />
        <FeedTopBar
          overlay="dark"
          onSettings={nothing}
          sorting={{ label: 'TOP POSTS ALL TIME', onTap: nothing }}
        />
        <View style={styles.picture}>
          <FeedTopBar overlay="light" onSettings={nothing} pill={pill} />
          <FeedTopBar overlay="light" onSettings={nothing} sorting={{ label: 'NEW POSTS', onTap: nothing }} />
        </View>
      </Stage>
      <Stage title={`A feed: ${state}`}>
        <OmbrelTextButton title="next state" onTap={() => setState(nextState[state])} />
        <View style={styles.feed}>
          <FeedBody
            isLoading={state === 'loading'}
            isEmpty={state === 'empty'}
            onRefresh={simulateRequest}
            onPost={nothing}
          >
            <OmbrelText variant="regular16">posts</OmbrelText>
          </FeedBody>
        </View>
      </Stage>
      <Stage title="Not allowed">
        <EmptyPostsCard kind="photo" circleName={circle.name} />
        <RestrictionNotice
          title="Adding attachment is restricted"
          message="You do not have permission to add attachments."
          onClose={nothing}
        />
        <View style={styles.list}>
          <BlackLoadingPage />
        </View>
        <View style={styles.list}>
          <CenteredTransparentPage>
            <OmbrelText variant="regular16">a little below the middle</OmbrelText>
          </CenteredTransparentPage>
        </View>
      </Stage>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  list: { height: 160, backgroundColor: colors.grey[100], borderRadius: 16, overflow: 'hidden' },
  picture: { backgroundColor: colors.purple[500], borderRadius: 16 },
  feed: { height: 440, backgroundColor: colors.grey[100], borderRadius: 16 },
});
