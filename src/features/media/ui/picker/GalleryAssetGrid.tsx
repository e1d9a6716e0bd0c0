import { StyleSheet, View } from 'react-native';
import { OmbrelImageAsset } from 'ombrel_ui_components/src/assets/OmbrelImageAsset';
import { OmbrelPressable } from 'ombrel_ui_components/src/buttons/OmbrelPressable';
import { Picture } from 'ombrel_ui_components/src/images/Picture';
import { OmbrelPagedGridView } from 'ombrel_ui_components/src/lists/OmbrelPagedGridView';
import { CenteredMessage } from 'ombrel_ui_components/src/notices/CenteredMessage';
import { OmbrelLoader } from 'ombrel_ui_components/src/signs/OmbrelLoader';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { chooseBesideGallery, type GalleryAsset } from '../../../../core/device/gallery';
import { useStore } from '../../../../core/state/useStore';
import { useStrings } from '../../../../localization/strings';
import type { PhoneGallery } from '../../domain/gallery/PhoneGallery';
import { VideoThumbnail } from '../shared/VideoThumbnail';

interface Props {
  gallery: PhoneGallery;
  /** The addresses of copies that are chosen. */
  chosen?: readonly string[];
  onTap: (asset: GalleryAsset, isChosen: boolean) => void;
  onChooseBeside: () => void;
}

/** Pictures and videos of the gallery, four to a row. */
export function GalleryAssetGrid({ gallery, chosen = [], onTap, onChooseBeside }: Props) {
  const { assets, copies, coming } = useStore(gallery);
  const { chooseAnotherLabel, nothingToShow } = useStrings();
  const items = chooseBesideGallery ? [beside, ...assets.list.items] : assets.list.items;
  return (
    <OmbrelPagedGridView
      list={{ ...assets.list, items }}
      keyOf={({ id }) => id}
      columns={4}
      gap={2}
      aspectRatio={1}
      onLoadMore={gallery.loadNextPage}
      // Rows are low here: more of them would hold up the finger.
      drawDistance={250}
      empty={<CenteredMessage text={nothingToShow} />}
      renderItem={(asset) => {
        if (asset === beside)
          return (
            <OmbrelPressable label={chooseAnotherLabel} onTap={onChooseBeside} style={styles.beside}>
              <OmbrelImageAsset name="assets/images/add.webp" width={24} color={colors.blue[500]} />
            </OmbrelPressable>
          );
        const isChosen = chosen.includes(copies[asset.id]?.uri ?? '');
        return (
          <GalleryAssetTile
            asset={asset}
            isChosen={isChosen}
            isComing={coming.includes(asset.id)}
            onTap={() => onTap(asset, isChosen)}
          />
        );
      }}
    />
  );
}

/** Stands before the gallery where there are pictures beside it. */
const beside: GalleryAsset = { id: 'beside', kind: 'image', name: '', thumbnail: '' };

interface TileProps {
  asset: GalleryAsset;
  isChosen: boolean;
  isComing: boolean;
  onTap: () => void;
}

function GalleryAssetTile({ asset: { id, kind, name, thumbnail }, isChosen, isComing, onTap }: TileProps) {
  const texts = useStrings();
  const isVideo = kind === 'video';
  return (
    <OmbrelPressable
      label={`${isVideo ? texts.video : texts.photo} ${name}`}
      selected={isChosen}
      busy={isComing}
      onTap={onTap}
      style={styles.tile}
    >
      {thumbnail ? <Picture source={thumbnail} style={styles.picture} /> : <VideoThumbnail uri={id} />}
      {isVideo && (
        <View style={styles.video}>
          <OmbrelImageAsset name="assets/images/chat_post_play.webp" width={20} />
        </View>
      )}
      {(isChosen || isComing) && (
        <View style={styles.veil}>
          {isComing && <OmbrelLoader />}
          {isChosen && (
            <View style={styles.check}>
              <OmbrelImageAsset name="assets/images/check.webp" width={14} color={colors.grey[900]} />
            </View>
          )}
        </View>
      )}
    </OmbrelPressable>
  );
}

const styles = StyleSheet.create({
  beside: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.blue[100],
  },
  tile: { flex: 1, overflow: 'hidden', backgroundColor: colors.grey[300] },
  picture: { width: '100%', height: '100%' },
  video: { position: 'absolute', left: 6, bottom: 6, pointerEvents: 'none' },
  veil: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#00000066',
    pointerEvents: 'none',
  },
  check: {
    position: 'absolute',
    top: 6,
    right: 6,
    width: 20,
    height: 20,
    borderRadius: 10,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.grey[100],
  },
});
