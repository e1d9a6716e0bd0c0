import { useEffect, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { OmbrelImageAsset } from 'ombrel_ui_components/src/assets/OmbrelImageAsset';
import { OmbrelTextField } from 'ombrel_ui_components/src/inputs/OmbrelTextField';
import { SheetDragHandle } from 'ombrel_ui_components/src/sheets/SheetDragHandle';
import { centeredText } from 'ombrel_ui_components/src/text/centeredText';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { openSheet } from '../../../../core/overlays/overlays';
import { useStrings } from '../../../../localization/strings';
import type { GifItem } from '../../domain/gif';
import { GifResults } from './GifResults';
import { createGifSearch } from './gifLists';

/** Lets the user search for a GIF. Returns undefined if the user closes the sheet. */
export const searchForGif = () => openSheet<GifItem>((close) => <GifSearchSheet onChoose={close} />);

function GifSearchSheet({ onChoose }: { onChoose: (gif: GifItem) => void }) {
  const { searchTenor, gifSearchHint } = useStrings();
  const { height } = useWindowDimensions();
  const [gifs] = useState(createGifSearch);
  const [query, setQuery] = useState('');
  useEffect(() => gifs.cancelPendingSearch, [gifs]);
  return (
    <View style={[styles.sheet, { height: height * 0.8 }]}>
      <SheetDragHandle />
      <OmbrelTextField
        hint={searchTenor}
        value={query}
        autoFocus
        autoCorrect={false}
        returnKeyType="search"
        onChanged={(text) => {
          setQuery(text);
          gifs.search(text);
        }}
      />
      {query === '' ? (
        <View style={styles.middle}>
          <View style={styles.badge}>
            <OmbrelImageAsset name="assets/images/search_glass.webp" width={28} />
          </View>
          <OmbrelText variant="regular16" color={colors.grey[600]} style={styles.hint}>
            {gifSearchHint}
          </OmbrelText>
        </View>
      ) : (
        <GifResults gifs={gifs} onChoose={onChoose} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: { flexShrink: 1, gap: 16, paddingHorizontal: 16, paddingVertical: 12 },
  middle: { flex: 1, alignItems: 'center', gap: 16, paddingHorizontal: 16 },
  // Centered by auto margins: with `justifyContent`, high content would overlap the search field.
  badge: {
    marginTop: 'auto',
    width: 72,
    height: 72,
    borderRadius: 36,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.grey[300],
  },
  hint: { ...centeredText, marginBottom: 'auto' },
});
