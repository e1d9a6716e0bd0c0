import { memo, useDeferredValue, type ReactElement } from 'react';
import { StyleSheet } from 'react-native';
import { OmbrelImageAsset } from 'ombrel_ui_components/src/assets/OmbrelImageAsset';
import { OmbrelPressable } from 'ombrel_ui_components/src/buttons/OmbrelPressable';
import { Picture } from 'ombrel_ui_components/src/images/Picture';
import { PlainView } from 'ombrel_ui_components/src/layout/PlainView';
import { OmbrelPagedListView } from 'ombrel_ui_components/src/lists/OmbrelPagedListView';
import { CenteredMessage } from 'ombrel_ui_components/src/notices/CenteredMessage';
import { OmbrelLoader } from 'ombrel_ui_components/src/signs/OmbrelLoader';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { chooseOtherFiles, type GalleryAsset } from '../../../../core/device/gallery';
import { splitIntoGroups } from '../../../../core/splitIntoGroups';
import { useStore } from '../../../../core/state/useStore';
import { useStrings } from '../../../../localization/strings';
import type { PhoneGallery } from '../../domain/gallery/PhoneGallery';
import { VideoThumbnail } from '../shared/VideoThumbnail';

interface Props {
  gallery: PhoneGallery;
  /** The URIs of the attached files. */
  attachedUris?: readonly string[];
  onTap: (asset: GalleryAsset, isChosen: boolean) => void;
  onChooseOtherFiles: () => void;
}

/** The gallery's pictures and videos, four per row. */
export function GalleryAssetGrid({ gallery, attachedUris = [], onTap, onChooseOtherFiles }: Props) {
  const { assets, copies, loadingIds } = useStore(gallery);
  const { nothingToShow } = useStrings();
  const { items, pageInfo } = assets.list;
  const rows = splitIntoGroups(columnIndexes.length, chooseOtherFiles ? [otherFilesEntry, ...items] : items);
  return (
    <OmbrelPagedListView
      list={{ items: rows, pageInfo }}
      keyOf={([first]) => first!.id}
      onLoadMore={gallery.loadNextPage}
      // Rows are low here: a larger distance would render too many of them during a scroll.
      drawDistance={250}
      empty={<CenteredMessage text={nothingToShow} />}
      renderItem={(row) => (
        <GalleryRow
          row={row}
          renderAsset={(asset) =>
            asset === otherFilesEntry ? (
              <OtherFilesTile onTap={onChooseOtherFiles} />
            ) : (
              <GalleryAssetTile
                asset={asset}
                isChosen={attachedUris.includes(copies[asset.id]?.uri ?? '')}
                isLoading={loadingIds.includes(asset.id)}
                onTap={onTap}
              />
            )
          }
        />
      )}
    />
  );
}

/** The first tile, for choosing files outside the gallery. Only in browsers. */
const otherFilesEntry: GalleryAsset = { id: 'beside', kind: 'image', name: '', thumbnail: '' };

const columnIndexes = [0, 1, 2, 3];

interface RowProps {
  row: readonly GalleryAsset[];
  renderAsset: (asset: GalleryAsset) => ReactElement;
}

/** A row of the grid. A new row is empty at first and gets its pictures in a deferred render, for smooth scrolling. */
function GalleryRow({ row, renderAsset }: RowProps) {
  const deferredRow = useDeferredValue(row, []);
  return (
    <PlainView style={styles.row}>
      {columnIndexes.map((column) => (
        <PlainView key={column} style={styles.cell}>
          {deferredRow[column] && renderAsset(deferredRow[column])}
        </PlainView>
      ))}
    </PlainView>
  );
}

function OtherFilesTile({ onTap }: { onTap: () => void }) {
  const { chooseAnotherLabel } = useStrings();
  return (
    <OmbrelPressable label={chooseAnotherLabel} onTap={onTap} style={styles.otherFiles}>
      <OmbrelImageAsset name="assets/images/add.webp" width={24} color={colors.accent} />
    </OmbrelPressable>
  );
}

interface TileProps extends Pick<Props, 'onTap'> {
  asset: GalleryAsset;
  isChosen: boolean;
  isLoading: boolean;
}

/** Memoized, so that a new page doesn't re-render all tiles. */
const GalleryAssetTile = memo(({ asset, isChosen, isLoading, onTap }: TileProps) => {
  const { id, kind, name, thumbnail } = asset;
  const texts = useStrings();
  const isVideo = kind === 'video';
  return (
    <OmbrelPressable
      label={`${isVideo ? texts.video : texts.photo} ${name}`}
      selected={isChosen}
      busy={isLoading}
      onTap={() => onTap(asset, isChosen)}
      style={styles.tile}
    >
      {thumbnail ? <Picture source={thumbnail} style={styles.picture} /> : <VideoThumbnail uri={id} />}
      {isVideo && (
        <PlainView style={styles.video}>
          <OmbrelImageAsset name="assets/images/chat_post_play.webp" width={20} />
        </PlainView>
      )}
      {(isChosen || isLoading) && (
        <PlainView style={styles.overlay}>
          {isLoading && <OmbrelLoader />}
          {isChosen && (
            <PlainView style={styles.check}>
              <OmbrelImageAsset name="assets/images/check.webp" width={14} color={colors.grey[900]} />
            </PlainView>
          )}
        </PlainView>
      )}
    </OmbrelPressable>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 2, paddingHorizontal: 1, paddingBottom: 2 },
  cell: { flex: 1, aspectRatio: 1 },
  otherFiles: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.blue[100],
  },
  tile: { flex: 1, overflow: 'hidden', backgroundColor: colors.grey[300] },
  picture: { width: '100%', height: '100%' },
  video: { position: 'absolute', left: 6, bottom: 6, pointerEvents: 'none' },
  overlay: {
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
