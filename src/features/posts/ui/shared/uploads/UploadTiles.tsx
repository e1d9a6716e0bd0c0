import { StyleSheet, View } from 'react-native';
import type { Id } from '../../../../../core/paging';
import { usePresenter } from '../../../../../core/state/usePresenter';
import { UploadTile } from './UploadTile';
import { UploadTilesPresenter } from './UploadTilesPresenter';

interface Props {
  /** The height of what they stand under. */
  top: number;
  /** Somebody wants to see a post that has arrived. */
  onOpen: (postId: Id) => void;
}

/** Lies over the home feed: the posts that are being sent. */
export function UploadTiles({ top, onOpen }: Props) {
  const [{ uploads }, presenter] = usePresenter(UploadTilesPresenter, onOpen);
  return (
    <View style={[styles.column, { top }]}>
      {uploads.map((upload) => (
        <UploadTile
          key={upload.post.requestId}
          upload={upload}
          onTap={() => presenter.tap(upload)}
          onClose={() => presenter.dismiss(upload)}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  column: {
    position: 'absolute',
    zIndex: 1,
    left: 16,
    gap: 8,
    alignItems: 'flex-start',
    pointerEvents: 'box-none',
  },
});
