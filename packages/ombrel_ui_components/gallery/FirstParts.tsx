'use no memo';

import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { OmbrelButton } from '../src/buttons/OmbrelButton';
import { OmbrelLoader } from '../src/signs/OmbrelLoader';
import { OmbrelNavigationBar } from '../src/bars/OmbrelNavigationBar';
import { navItems, type OmbrelNavItem } from '../src/bars/OmbrelNavItem';
import { OmbrelText } from '../src/text/OmbrelText';
import { OmbrelTextField } from '../src/inputs/OmbrelTextField';
import { colors } from '../src/theme/colors';
import { bookFontFamily, displayFontFamily, serifFontFamily } from '../src/theme/fonts';
import { Stage } from './Stage';

/**
 * Gives the samples a handler without an effect. It matters that it is passed: the button titled
 * disabled is the one that gets no onTap at all.
 */
const nothing = () => {};

/**
 * Keeps no state of its own, so everything but the bottom bars is drawn from fixed props. The
 * samples are chosen for their limits as much as their looks: the long button title sits in a box
 * 180 wide to show how it copes with too little room, and the text fields cover an empty, a
 * loading, a multiline and a read-only case.
 */
export function FirstParts() {
  return (
    <ScrollView style={styles.page}>
      <Stage title="Text">
        <OmbrelText variant="bold34">Dive into circles</OmbrelText>
        <OmbrelText variant="semiBold19">Find your community, Ombrel office affluent</OmbrelText>
        <OmbrelText variant="regular16">Videos, photos, text posts, polls and more.</OmbrelText>
        <OmbrelText variant="light14">Share your thoughts in deep-nested comments</OmbrelText>
        <View style={styles.row}>
          <OmbrelText variant="regular16" style={{ fontFamily: serifFontFamily }}>
            Ombrel is
          </OmbrelText>
          <OmbrelText variant="regular16" style={{ fontFamily: bookFontFamily, fontStyle: 'italic' }}>
            invite only
          </OmbrelText>
          <OmbrelText variant="regular16" style={{ fontFamily: displayFontFamily }}>
            more friends
          </OmbrelText>
        </View>
      </Stage>
      <Stage title="Buttons">
        <OmbrelButton title="okay" onTap={nothing} />
        <OmbrelButton title="get started" onTap={nothing} wide />
        <OmbrelButton title="disabled" wide />
        <View style={styles.row}>
          <OmbrelButton
            title="Apple"
            style="outlined"
            backgroundColor={colors.grey[900]}
            leadingIcon="assets/images/apple_white.webp"
            onTap={nothing}
          />
          <OmbrelButton
            title="outlined"
            style="outlined"
            borderWidth={2}
            borderColor={colors.accent}
            contentColor={colors.accent}
            leadingText="🎉"
            onTap={nothing}
          />
        </View>
        <View style={{ width: 180 }}>
          <OmbrelButton title="a title that is far too long for this" onTap={nothing} />
        </View>
      </Stage>
      <Stage title="Text fields">
        <OmbrelTextField hint="write a message" fillColor="#F7F7FC" />
        <OmbrelTextField hint="empty" initialText="Hello there" fillColor="#F7F7FC" loading />
        <OmbrelTextField hint="tell more" maxLines={4} minLines={2} maxLength={500} fillColor="#F7F7FC" />
        <OmbrelTextField hint="pick a reason" readOnly onTap={nothing} fillColor="#F7F7FC" />
      </Stage>
      <Stage title="Loader">
        <OmbrelLoader />
      </Stage>
      <Stage title="Bottom bar">
        <BottomBar chats={0} inbox={3} />
        <BottomBar chats={10} inbox={123} />
      </Stage>
    </ScrollView>
  );
}

/**
 * Each bar owns its selection, so the two on the page move independently. The counts differ on
 * purpose between them: 0 chats with 3 notifications shows a zero beside a small number, while 10
 * and 123 show two and three digits.
 */
function BottomBar({ chats, inbox }: { chats: number; inbox: number }) {
  // The explicit type is needed because a bare 'feed' would be inferred as string, which is wider
  // than the nav item type that the state is meant to hold.
  const [selected, setSelected] = useState<OmbrelNavItem>('feed');
  // Taps and swipes share one setter, so either gesture selects the item it is called with, and
  // the bar shows the new selection only because it comes back in through selectedItem.
  return (
    <OmbrelNavigationBar
      items={navItems}
      selectedItem={selected}
      onItemTap={setSelected}
      onItemSwipe={setSelected}
      unreadChatsCount={chats}
      unreadNotificationsCount={inbox}
    />
  );
}

/**
 * The row wraps, so its buttons and font samples move to a new line on a narrow screen instead of
 * being squeezed or running off the edge.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.grey[200] },
  row: { flexDirection: 'row', gap: 8, flexWrap: 'wrap' },
});
