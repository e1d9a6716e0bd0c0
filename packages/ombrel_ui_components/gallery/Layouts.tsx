'use no memo';

import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { AvatarAddButton } from '../src/unused/AvatarAddButton';
import { OmbrelAvatar } from '../src/avatars/OmbrelAvatar';
import { GlitterAvatarEffect } from '../src/animations/GlitterAvatarEffect';
import { OmbrelLikeBurst } from '../src/animations/OmbrelLikeBurst';
import { OmbrelPressable } from '../src/buttons/OmbrelPressable';
import { OmbrelTextButton } from '../src/buttons/OmbrelTextButton';
import { OmbrelPullAside } from '../src/gestures/OmbrelPullAside';
import { TwoImageRow } from '../src/unused/TwoImageRow';
import { MessageWithFooterLayout } from '../src/unused/MessageWithFooterLayout';
import { OmbrelPageCarousel } from '../src/unused/OmbrelPageCarousel';
import { PastelGradientBackground } from '../src/unused/PastelGradientBackground';
import { SidePanelLayout } from '../src/unused/SidePanelLayout';
import { SnapScrollView } from '../src/unused/SnapScrollView';
import { SwipedPages } from '../src/layout/SwipedPages';
import { ContentSwitcher } from '../src/unused/ContentSwitcher';
import { OmbrelSlideFadeIn } from '../src/unused/OmbrelSlideFadeIn';
import { OmbrelText } from '../src/text/OmbrelText';
import { colors } from '../src/theme/colors';
import { photo, widePhoto } from './photo';
import { Stage } from './Stage';

/**
 * Most stages are driven by the state below, with the buttons beside a sample standing for what an
 * app would do. The samples that need a bounded area sit in views of fixed height, because the
 * page's ScrollView gives them none.
 */
export function Layouts() {
  // 34 is half of the 68 that the whole button sets, so the panel starts half open; 0 closes it.
  // The buttons lie inside the layout they control.
  const [revealed, setRevealed] = useState(34);
  // Read by two samples in opposite senses: the switcher shows its placeholder when this is false,
  // while the sliding text is shown when it is true. One tap on switch therefore swaps content for
  // loading and hides the text from below at once.
  const [isShown, setShown] = useState(true);
  // Adding only ever sets this to true, so the take back button is the one way to return to the
  // state before and try it again.
  const [isAdded, setAdded] = useState(false);
  // Counts double taps on the dark picture and drives two effects. The burst gets the number
  // itself. The glitter in the next stage is mounted from the first like on and keyed by the
  // count, so going from 1 to 2 unmounts the old effect and starts a new one. The condition
  // compares with 0 because a plain 0 would be rendered as text outside a text component, which
  // React Native refuses.
  const [likes, setLikes] = useState(0);
  // Matches the index given to each page as its position, so 0 is page one and 1 is page two. The
  // component reports a change through the setter and gets it back as a prop; without that round
  // trip the position passed in would stay at 0.
  const [position, setPosition] = useState(0);
  // In the last stage the second anchor, 100, equals the height of the head view, so the scroll
  // rests either with the head in full view or just past it. The content below is 400 high in a
  // box of 160, which leaves enough to scroll beyond that anchor.
  return (
    <ScrollView>
      <Stage title="AvatarAddButton, OmbrelLikeBurst (double tap)">
        <View style={styles.row}>
          <OmbrelAvatar
            image={photo}
            size={80}
            addButton={
              <AvatarAddButton
                label="follow"
                avatarSize={80}
                isAdded={isAdded}
                onAdd={() => setAdded(true)}
              />
            }
          />
          <OmbrelTextButton title="take back" onTap={() => setAdded(false)} />
        </View>
        <OmbrelPressable label="like" onDoubleTap={() => setLikes(likes + 1)} style={styles.picture}>
          <OmbrelLikeBurst likes={likes} />
        </OmbrelPressable>
      </Stage>
      <Stage title="GlitterAvatarEffect, TwoImageRow">
        <View style={styles.box}>
          <TwoImageRow firstUrl={photo} secondUrl={widePhoto} />
          {likes > 0 && <GlitterAvatarEffect key={likes} person={{ id: '1', profileImage: photo }} />}
        </View>
      </Stage>
      <Stage title="OmbrelPullAside">
        <View style={styles.pulled}>
          <OmbrelPullAside hiddenWidth={60}>
            <View style={styles.head} />
          </OmbrelPullAside>
        </View>
      </Stage>
      <Stage title="SidePanelLayout">
        <View style={styles.box}>
          <SidePanelLayout revealed={revealed} panel={<View style={styles.panel} />}>
            <OmbrelTextButton title="half" onTap={() => setRevealed(34)} />
            <OmbrelTextButton title="whole" onTap={() => setRevealed(68)} />
            <OmbrelTextButton title="close" onTap={() => setRevealed(0)} />
          </SidePanelLayout>
        </View>
      </Stage>
      <Stage title="ContentSwitcher, OmbrelSlideFadeIn">
        <View style={styles.box}>
          <OmbrelTextButton title="switch" onTap={() => setShown(!isShown)} />
          <ContentSwitcher
            showPlaceholder={!isShown}
            placeholder={
              <OmbrelText variant="light16" style={styles.centered}>
                loading
              </OmbrelText>
            }
          >
            <OmbrelText variant="medium16" style={styles.centered}>
              content
            </OmbrelText>
          </ContentSwitcher>
          <OmbrelSlideFadeIn isShown={isShown}>
            <OmbrelText variant="medium16">from below</OmbrelText>
          </OmbrelSlideFadeIn>
        </View>
      </Stage>
      <Stage title="OmbrelPageCarousel with MessageWithFooterLayout">
        <View style={{ height: 320 }}>
          <OmbrelPageCarousel
            pages={['Welcome', 'Look around', 'Begin'].map((title) => (
              <MessageWithFooterLayout
                key={title}
                title={title}
                body="A few words on what this page is about."
                footer={<OmbrelTextButton title="skip" />}
              />
            ))}
          />
        </View>
      </Stage>
      <Stage title="SwipedPages">
        <View style={styles.box}>
          <SwipedPages
            position={position}
            onPageChange={setPosition}
            pages={['one', 'two'].map((text, index) => ({
              key: text,
              position: index,
              content: <OmbrelText variant="medium16">{text}</OmbrelText>,
            }))}
          />
        </View>
      </Stage>
      <Stage title="SnapScrollView: never rests between 0 and 100">
        <View style={styles.box}>
          <SnapScrollView anchors={[0, 100]} testID="snapping">
            <View style={styles.head} />
            <PastelGradientBackground>
              <View style={{ height: 400 }} />
            </PastelGradientBackground>
          </SnapScrollView>
        </View>
      </Stage>
    </ScrollView>
  );
}

/**
 * Heights here are tied to each other and to the props above: head is 100 high to fit the pulled
 * box exactly and to match the snap anchor, so change them together. The boxes clip their
 * overflow, which hides panels and pages that lie outside the frame.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingBottom: 16 },
  picture: { height: 220, borderRadius: 16, backgroundColor: colors.blueGrey[800] },
  box: { height: 160, borderRadius: 16, overflow: 'hidden', backgroundColor: colors.grey[100] },
  pulled: { height: 100, overflow: 'hidden' },
  centered: { textAlign: 'center' },
  panel: { flex: 1, backgroundColor: colors.blue[300] },
  head: { height: 100, backgroundColor: colors.blue[200] },
});
