import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { OmbrelPressable } from '../src/buttons/OmbrelPressable';
import { OmbrelTextButton } from '../src/buttons/OmbrelTextButton';
import { FullScreenLayer } from '../src/full_screen/FullScreenLayer';
import { OmbrelUiProvider } from '../src/OmbrelUiProvider';
import type { OmbrelUiTexts } from '../src/OmbrelUiTexts';
import { OmbrelText } from '../src/text/OmbrelText';
import { colors } from '../src/theme/colors';
import { groups } from './groups';
import { lengthenTexts, SamplesAreLong } from './samples';

const root = '/components';

/**
 * Shows every part in every state. Each group has its own address, such as `/components/text`. `?long` makes texts half
 * as long again, as in other languages, and gives the samples names of forty letters.
 */
export default function ComponentsPage({ texts }: { texts: OmbrelUiTexts }) {
  const [shown, setShown] = useState(readAddress);
  const Group = groups[shown.group]!;
  const show = (next: Partial<typeof shown>) => {
    const now = { ...shown, ...next };
    history.replaceState(null, '', `${root}/${now.group}${now.isLong ? '?long' : ''}`);
    setShown(now);
  };
  return (
    <View style={styles.page}>
      <SafeAreaProvider>
        <OmbrelUiProvider texts={shown.isLong ? lengthenTexts(texts) : texts} log={console.warn}>
          <View role="tablist" style={styles.bar}>
            {Object.keys(groups).map((group) => (
              <Tab key={group} title={group} isOn={group === shown.group} onTap={() => show({ group })} />
            ))}
            <OmbrelTextButton
              title={shown.isLong ? 'normal texts' : 'long texts'}
              onTap={() => show({ isLong: !shown.isLong })}
            />
          </View>
          <SamplesAreLong value={shown.isLong}>
            <Group key={shown.group} />
          </SamplesAreLong>
          <FullScreenLayer />
        </OmbrelUiProvider>
      </SafeAreaProvider>
    </View>
  );
}

function readAddress() {
  const { pathname, search } = location;
  const name = pathname.slice(root.length + 1);
  return {
    group: name in groups ? name : Object.keys(groups)[0]!,
    isLong: new URLSearchParams(search).has('long'),
  };
}

function Tab({ title, isOn, onTap }: { title: string; isOn: boolean; onTap: () => void }) {
  return (
    <OmbrelPressable role="tab" selected={isOn} onTap={onTap} style={[styles.tab, isOn && styles.chosen]}>
      <OmbrelText variant="medium14" color={isOn ? colors.grey[100] : colors.blueGrey[700]}>
        {title}
      </OmbrelText>
    </OmbrelPressable>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.grey[200] },
  bar: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    padding: 8,
    gap: 4,
    borderBottomWidth: 1,
    borderColor: colors.blueGrey[400],
  },
  tab: { paddingHorizontal: 10, paddingVertical: 6, borderRadius: 14 },
  chosen: { backgroundColor: colors.blueGrey[800] },
});
