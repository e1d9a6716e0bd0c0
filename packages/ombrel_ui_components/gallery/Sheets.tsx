'use no memo';

import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { OmbrelButton } from '../src/buttons/OmbrelButton';
import { ColorSwatchCircle } from '../src/inputs/ColorSwatchCircle';
import { OmbrelChoiceGrid } from '../src/inputs/OmbrelChoiceGrid';
import { ConfirmationOverlay } from '../src/notices/ConfirmationOverlay';
import { OmbrelEmptyState } from '../src/notices/OmbrelEmptyState';
import { OmbrelInfoPanel } from '../src/notices/OmbrelInfoPanel';
import { ChoiceSheet } from '../src/sheets/ChoiceSheet';
import { OptionListSheet } from '../src/sheets/OptionListSheet';
import { ConfirmSheet } from '../src/sheets/ConfirmSheet';
import { ShareActionTile } from '../src/sheets/ShareActionTile';
import { SheetActionBar } from '../src/sheets/SheetActionBar';
import { SheetDragHandle } from '../src/sheets/SheetDragHandle';
import { TwoOptionSheet } from '../src/sheets/TwoOptionSheet';
import { colors } from '../src/theme/colors';
import { useSamples } from './samples';
import { Stage } from './Stage';

const nothing = () => {};
const orders = ['popular of all time', 'new', 'trending this week'].map((label) => ({
  id: label,
  label,
  icon: 'assets/images/fire_icon.webp' as const,
}));
const swatches = [
  'transparent',
  ...[colors.blue, colors.purple, colors.pink, colors.red, colors.green].map((swatch) => swatch[500]),
];

export function Sheets() {
  const [order, setOrder] = useState('new');
  const [color, setColor] = useState(swatches[0]);
  const { circle } = useSamples();
  return (
    <ScrollView>
      <Stage title="ChoiceSheet">
        <View style={styles.sheet}>
          <SheetDragHandle />
          <ChoiceSheet
            title={circle}
            subtitle="what would you like to do with it?"
            onCancel={nothing}
            choices={[
              { label: 'share', icon: 'assets/images/share.webp', onTap: nothing },
              { label: 'report', icon: 'assets/images/report.webp', onTap: nothing },
              { label: 'leave the circle', isDestructive: true, onTap: nothing },
            ]}
          />
        </View>
      </Stage>
      <Stage title="ShareActionTile">
        <View style={styles.tiles}>
          <ShareActionTile label="Copy Link" icon="assets/images/share_copy_link.webp" onTap={nothing} />
          <ShareActionTile label="Telegram" icon="assets/images/share_telegram.webp" onTap={nothing} />
        </View>
      </Stage>
      <Stage title="ConfirmSheet: to confirm, and with content of its own">
        <View style={styles.sheet}>
          <ConfirmSheet
            title="sign out"
            text="you can sign in again at any time"
            primary={{ label: 'yes, sign out', onTap: nothing }}
            secondary={{ label: 'cancel', onTap: nothing }}
          />
        </View>
        <View style={styles.sheet}>
          <ConfirmSheet
            title="pick a colour"
            titleAction={{ label: 'reset', onTap: nothing }}
            primary={{ label: 'select', onTap: nothing, isHarmless: true }}
          >
            <OmbrelChoiceGrid
              label="colours"
              choices={swatches}
              keyOf={(choice) => choice}
              selected={color}
              renderChoice={(choice, isSelected) => (
                <ColorSwatchCircle
                  label={choice}
                  color={choice}
                  isSelected={isSelected}
                  onSelect={() => setColor(choice)}
                />
              )}
            />
          </ConfirmSheet>
        </View>
      </Stage>
      <Stage title="OptionListSheet">
        <View style={styles.sheet}>
          <OptionListSheet
            title="sort posts by"
            options={orders}
            selectedId={order}
            onSelect={setOrder}
            onCancel={nothing}
          />
        </View>
      </Stage>
      <Stage title="TwoOptionSheet, SheetActionBar">
        <View style={styles.sheet}>
          <TwoOptionSheet
            title="circle avatar"
            text="upload circle picture or select an emoji"
            onCancel={nothing}
          >
            <OmbrelButton title="upload circle picture" wide onTap={nothing} />
            <OmbrelButton title="select an emoji" wide onTap={nothing} />
          </TwoOptionSheet>
        </View>
        <View style={styles.sheet}>
          <SheetActionBar
            actions={[
              { label: 'circle info', icon: 'assets/images/info.webp', onTap: nothing },
              { label: 'mute', icon: 'assets/images/mute.webp', onTap: nothing },
              { label: 'leave', icon: 'assets/images/delete.webp', onTap: nothing },
            ]}
          />
        </View>
      </Stage>
      <Stage title="OmbrelInfoPanel, ConfirmationOverlay, OmbrelEmptyState">
        <OmbrelInfoPanel isCard image="🌱" title="you hold 120 seeds" description="each is worth one vote" />
        <View style={styles.sheet}>
          <ConfirmationOverlay
            title="thank you!"
            description="you have successfully submitted your report"
            buttonTitle="okay"
            onClose={nothing}
          />
        </View>
        <View style={styles.sheet}>
          <OmbrelEmptyState
            title="no circles yet"
            subtitle="join one, and it shows up here"
            buttonTitle="explore"
            onTap={nothing}
          />
        </View>
      </Stage>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  tiles: { flexDirection: 'row', gap: 16 },
  sheet: { paddingTop: 12, borderRadius: 16, backgroundColor: colors.grey[100] },
});
