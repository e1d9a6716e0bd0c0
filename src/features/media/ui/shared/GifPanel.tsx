import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { OmbrelImageAsset } from 'ombrel_ui_components/src/assets/OmbrelImageAsset';
import { OmbrelIconButton } from 'ombrel_ui_components/src/buttons/OmbrelIconButton';
import { OmbrelPressable } from 'ombrel_ui_components/src/buttons/OmbrelPressable';
import { useCloseOnBack } from 'ombrel_ui_components/src/focus/useCloseOnBack';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { useStrings } from '../../../../localization/strings';
import type { GifCategory, GifItem } from '../../domain/gif';
import { GifGrid } from '../gifs/GifGrid';
import { GifResults } from '../gifs/GifResults';
import { createGifCategoryList, createGifList } from '../gifs/gifLists';
import { searchForGif } from '../gifs/GifSearchSheet';

interface Props {
  onChoose: (gif: GifItem) => void;
  onClose: () => void;
}

/** The panel below a text field, for choosing a GIF. */
export function GifPanel({ onChoose, onClose }: Props) {
  const [categories] = useState(createGifCategoryList);
  const [category, setCategory] = useState<GifCategory>();
  const { height } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  const { searchTenor } = useStrings();
  useCloseOnBack(true, onClose);
  const search = async () => {
    const gif = await searchForGif();
    if (gif) onChoose(gif);
  };
  return (
    <View style={[styles.panel, { height: Math.min(350, height * 0.42), paddingBottom: bottom }]}>
      {category ? (
        <GifsOfCategory category={category} onChoose={onChoose} onBack={() => setCategory(undefined)} />
      ) : (
        <>
          <OmbrelPressable onTap={() => void search()} style={styles.search}>
            <OmbrelText variant="regular16" color={colors.blueGrey[600]}>
              {searchTenor}
            </OmbrelText>
            <OmbrelImageAsset name="assets/images/search_glass.webp" width={20} />
          </OmbrelPressable>
          <GifGrid
            list={categories}
            pictureOf={({ image }) => image}
            labelOf={({ name }) => name}
            onChoose={setCategory}
            renderOverlay={({ name }) => (
              <View style={styles.overlay}>
                <OmbrelText variant="medium16" color="#FFFFFF" numberOfLines={1}>
                  {name}
                </OmbrelText>
              </View>
            )}
          />
        </>
      )}
    </View>
  );
}

interface CategoryProps {
  category: GifCategory;
  onChoose: (gif: GifItem) => void;
  onBack: () => void;
}

function GifsOfCategory({ category: { name, searchterm }, onChoose, onBack }: CategoryProps) {
  const [gifs] = useState(() => createGifList(searchterm));
  const { backLabel } = useStrings();
  return (
    <>
      <View style={styles.head}>
        <OmbrelIconButton
          label={backLabel}
          style="minimal"
          asset="assets/images/arrow_left.webp"
          iconColor={colors.blueGrey[800]}
          onTap={onBack}
        />
        <OmbrelText variant="medium16" role="heading" numberOfLines={1} style={styles.name}>
          {name}
        </OmbrelText>
      </View>
      <GifResults gifs={gifs} onChoose={onChoose} />
    </>
  );
}

const styles = StyleSheet.create({
  panel: { gap: 8, paddingHorizontal: 16 },
  search: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: 44,
    paddingHorizontal: 16,
    borderRadius: 12,
    backgroundColor: colors.blueGrey[300],
  },
  overlay: {
    ...StyleSheet.absoluteFill,
    justifyContent: 'flex-end',
    padding: 8,
    backgroundColor: '#00000040',
  },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12, height: 44 },
  name: { flex: 1 },
});
