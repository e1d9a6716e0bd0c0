import { StyleSheet, View } from 'react-native';
import type { Id } from '../../../../../core/paging';
import { usePresenter } from '../../../../../core/state/usePresenter';
import { UploadTile } from './UploadTile';
import { UploadTilesPresenter } from './UploadTilesPresenter';

interface Props {
  /** The distance from the top of the page. */
  top: number;
  /** Called when the user taps a published post. */
  onOpen: (postId: Id) => void;
}

/** Shows the posts that are being uploaded on top of the home feed. */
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
