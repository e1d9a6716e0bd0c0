/*
 * Holds the gallery's whole selection, the group name and the long-text flag, in one state object
 * that mirrors the address. The address is read once on mount; from then on a tap on a tab or on
 * the text switch passes through select, which merges the change, rewrites the address and
 * rerenders. The flag then reaches the page two ways: as lengthened texts for the UI provider, and
 * as a context value around the shown group.
 */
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
import { lengthenTexts, LongSamplesContext } from './samples';

const root = '/components';

/**
 * Shows every component in all its states. Each group has its own URL, such as `/components/texts`. `?long` makes the
 * texts 50% longer, as in other languages, and gives people and circles long names.
 */
export default function ComponentsPage({ texts }: { texts: OmbrelUiTexts }) {
  const [selection, setSelection] = useState(readAddress);
  const Group = groups[selection.group]!;
  const select = (changes: Partial<typeof selection>) => {
    // Merging keeps the field that was not changed, so switching to long texts while on texts
    // gives /components/texts?long, and choosing another tab afterwards keeps ?long. Replacing the
    // history entry neither reloads the page nor notifies React, so the state must be set as well;
    // it also keeps tab changes out of the Back button's path.
    const next = { ...selection, ...changes };
    history.replaceState(null, '', `${root}/${next.group}${next.isLong ? '?long' : ''}`);
    setSelection(next);
  };
  return (
    <View style={styles.page}>
      <SafeAreaProvider>
        <OmbrelUiProvider texts={selection.isLong ? lengthenTexts(texts) : texts} log={console.warn}>
          <View role="tablist" style={styles.bar}>
            {Object.keys(groups).map((group) => (
              <Tab
                key={group}
                title={group}
                isOn={group === selection.group}
                onTap={() => select({ group })}
              />
            ))}
            <OmbrelTextButton
              title={selection.isLong ? 'normal texts' : 'long texts'}
              onTap={() => select({ isLong: !selection.isLong })}
            />
          </View>
          <LongSamplesContext value={selection.isLong}>
            <Group key={selection.group} />
          </LongSamplesContext>
          <FullScreenLayer />
        </OmbrelUiProvider>
      </SafeAreaProvider>
    </View>
  );
}

function readAddress() {
  const { pathname, search } = location;
  // The extra 1 skips the slash after the root: /components/texts gives texts. The bare root
  // leaves an empty name, and a name that is not in groups falls back to the first group.
  const name = pathname.slice(root.length + 1);
  return {
    group: name in groups ? name : Object.keys(groups)[0]!,
    isLong: new URLSearchParams(search).has('long'),
  };
}

function Tab({ title, isOn, onTap }: { title: string; isOn: boolean; onTap: () => void }) {
  return (
    <OmbrelPressable
      role="tab"
      selected={isOn}
      onTap={onTap}
      style={[styles.tab, isOn && styles.selectedTab]}
    >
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
  selectedTab: { backgroundColor: colors.blueGrey[800] },
});
