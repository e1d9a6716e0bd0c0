'use no memo';

import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { OmbrelImageAsset } from '../src/assets/OmbrelImageAsset';
import { OmbrelAppBar } from '../src/bars/OmbrelAppBar';
import { OmbrelTabLabel } from '../src/bars/OmbrelTabLabel';
import { OmbrelBlueCountBadge, OmbrelCountBadge } from '../src/signs/OmbrelCountBadge';
import { OmbrelDarkBannerRow } from '../src/unused/OmbrelDarkBannerRow';
import { OmbrelIconButton } from '../src/buttons/OmbrelIconButton';
import { OmbrelImageButton } from '../src/buttons/OmbrelImageButton';
import { OmbrelOptionList } from '../src/inputs/OmbrelOptionList';
import { OmbrelOptionWheel } from '../src/inputs/OmbrelOptionWheel';
import { OmbrelPageDots } from '../src/unused/OmbrelPageDots';
import { OmbrelTextButton } from '../src/buttons/OmbrelTextButton';
import { OmbrelToastPill } from '../src/signs/OmbrelToastPill';
import { AlertRow } from '../src/unused/AlertRow';
import { NotificationsPromptCard } from '../src/onboarding/NotificationsPromptCard';
import { RobloxConnectCard } from '../src/onboarding/RobloxConnectCard';
import { GradientFrame, GradientLabel } from '../src/unused/GradientFrame';
import { PainterBox } from '../src/unused/PainterBox';
import { OmbrelText } from '../src/text/OmbrelText';
import { KeepAliveContext, OmbrelKeepAliveWhenVisible } from '../src/unused/OmbrelKeepAliveWhenVisible';
import { colors } from '../src/theme/colors';
import { Stage } from './Stage';

const nothing = () => {};
const options = ['male', 'female', 'non binary', 'prefer not to say'].map((label) => ({ id: label, label }));

export function SmallParts() {
  const [page, setPage] = useState(0);
  const [option, setOption] = useState('female');
  const [allowed, setAllowed] = useState(false);
  return (
    <ScrollView style={styles.page}>
      <Stage title="Top bars">
        <OmbrelAppBar titleText="Settings" showBack onBack={nothing} />
        <OmbrelAppBar
          titleText="A title that is much too long for one line"
          showBack
          onBack={nothing}
          actions={[<OmbrelTextButton key="skip" title="skip" onTap={nothing} />]}
        />
        <OmbrelAppBar titleText="Inbox" centerTitle={false} backgroundColor={colors.grey[100]} />
      </Stage>
      <Stage title="Tabs of a page">
        <View style={styles.row}>
          <OmbrelTabLabel label="Posts" icon="assets/images/users.webp" isSelected />
          <OmbrelTabLabel label="Comments" isSelected={false} />
        </View>
      </Stage>
      <Stage title="Small buttons">
        <View style={styles.row}>
          <IconSwitch />
          <OmbrelImageButton label="send" asset="assets/images/send_post.webp" onTap={nothing} />
          <OmbrelTextButton title="view all" onTap={nothing} />
        </View>
        <View style={[styles.row, styles.picture]}>
          <OmbrelImageAsset name="assets/images/circle_back.webp" fit="cover" style={styles.background} />
          <OmbrelIconButton
            label="share"
            style="blurred"
            asset="assets/images/share_circle_icon.webp"
            onTap={nothing}
          />
          <OmbrelIconButton
            label="back"
            style="minimal"
            asset="assets/images/arrow_back_full.webp"
            onTap={nothing}
          />
        </View>
      </Stage>
      <Stage title="Counts and dots">
        <View style={styles.row}>
          {[0, 3, 10].map((count) => (
            <OmbrelCountBadge key={count} count={count} />
          ))}
          <OmbrelBlueCountBadge count={7} />
          <OmbrelPageDots count={4} page={page} />
          <OmbrelTextButton title="turn" onTap={() => setPage((page + 1) % 4)} />
        </View>
      </Stage>
      <Stage title="GradientFrame, PainterBox, AlertRow">
        <View style={styles.row}>
          <GradientLabel text="new" />
          <GradientFrame>
            <OmbrelText variant="regular16" style={styles.framed}>
              framed
            </OmbrelText>
          </GradientFrame>
          <PainterBox painter={<View style={styles.painting} />}>
            <OmbrelText variant="bold16" style={styles.framed}>
              painted
            </OmbrelText>
          </PainterBox>
        </View>
        <AlertRow text="not delivered" />
      </Stage>
      <Stage title="OmbrelKeepAliveWhenVisible: whether the list must keep the item">
        <KeepAliveExample />
      </Stage>
      <Stage title="Toasts">
        <OmbrelToastPill text="you’ve reached end of the list" icon="🎉" />
        <OmbrelToastPill text="post is being processed" loading />
        <OmbrelToastPill text="upload failed" icon="😢" shake textColor={colors.red[600]} />
      </Stage>
      <Stage title="One of several">
        <OmbrelOptionList options={options} selectedId={option} onSelect={setOption} />
        <OmbrelOptionWheel name="options" options={options} selectedId={option} onSelect={setOption} />
      </Stage>
      <Stage title="Cards">
        <NotificationsPromptCard allowed={allowed} onTap={() => setAllowed(!allowed)} />
        <NotificationsPromptCard allowed onTap={nothing} />
        <OmbrelDarkBannerRow title="connect Roblox" detail="get rewards" onTap={nothing} />
        <RobloxConnectCard onSkip={nothing} />
      </Stage>
    </ScrollView>
  );
}

function KeepAliveExample() {
  const [isKept, setKept] = useState(false);
  return (
    <KeepAliveContext value={setKept}>
      <OmbrelKeepAliveWhenVisible>
        <OmbrelText variant="regular16" style={styles.framed}>
          {isKept ? 'kept' : 'not kept'}
        </OmbrelText>
      </OmbrelKeepAliveWhenVisible>
    </KeepAliveContext>
  );
}

function IconSwitch() {
  const [on, setOn] = useState(false);
  return (
    <OmbrelIconButton
      label="like"
      asset={on ? 'assets/images/heart_bold.webp' : 'assets/images/heart.webp'}
      iconColor={on ? colors.red[300] : '#FFFFFF'}
      backgroundColor={colors.accent}
      onTap={() => setOn(!on)}
    />
  );
}

const styles = StyleSheet.create({
  framed: { paddingHorizontal: 12, paddingVertical: 6 },
  painting: {
    flex: 1,
    borderRadius: 12,
    backgroundImage: `linear-gradient(to right, ${colors.teal[200]}, ${colors.blue[200]})`,
  },
  page: { flex: 1, backgroundColor: colors.grey[200] },
  picture: { borderRadius: 12, overflow: 'hidden' },
  background: { position: 'absolute', left: 0, top: 0, width: '100%', height: 56 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 8 },
});
