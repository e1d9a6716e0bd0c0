import { useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { ChatMediaTile } from 'ombrel_ui_components/src/media/ChatMediaTile';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { useStore } from '../../../../core/state/useStore';
import { locate } from '../../../../dependency_injection/locator';
import { useStrings } from '../../../../localization/strings';
import { AttachmentBlurStore } from '../../domain/AttachmentBlurStore';
import type { ChatAttachment, ChatMessage } from '../../domain/chatMessage';
import { openAttachments } from '../../domain/openAttachments';
import { MessageTouchContext } from './MessageTouch';

/** By number of tiles: left, top, width and height of each tile, in sixths of the grid's width. */
const tileLayouts = [
  [[0, 0, 6, 6]],
  [
    [0, 0, 3, 6],
    [3, 0, 3, 6],
  ],
  [
    [0, 0, 3, 6],
    [3, 0, 3, 3],
    [3, 3, 3, 3],
  ],
  [
    [0, 0, 3, 2],
    [3, 0, 3, 2],
    [0, 2, 3, 2],
    [3, 2, 3, 2],
  ],
  [
    [0, 0, 3, 2],
    [3, 0, 3, 2],
    [0, 2, 2, 2],
    [2, 2, 2, 2],
    [4, 2, 2, 2],
  ],
  [
    [0, 0, 2, 2],
    [2, 0, 2, 2],
    [4, 0, 2, 2],
    [0, 2, 2, 2],
    [2, 2, 2, 2],
    [4, 2, 2, 2],
  ],
] as const;

/** The pictures and videos of a message: the first six, and how many more there are. */
export function AttachmentGrid({
  message,
  pictures,
}: {
  message: ChatMessage;
  pictures: readonly ChatAttachment[];
}) {
  const { plusCount } = useStrings();
  const blurStore = locate(AttachmentBlurStore);
  useStore(blurStore);
  const touchHandlers = useContext(MessageTouchContext);
  const tiles = tileLayouts[Math.min(pictures.length, tileLayouts.length) - 1]!;
  const rows = Math.max(...tiles.map(([, top, , height]) => top + height));
  const hiddenCount = pictures.length - tiles.length;
  return (
    <View style={[styles.grid, { aspectRatio: 6 / rows }]}>
      {tiles.map(([left, top, width, height], i) => {
        const { id, url, fileType } = pictures[i]!;
        const tileStyle = {
          left: `${(left / 6) * 100}%`,
          top: `${(top / rows) * 100}%`,
          width: `${(width / 6) * 100}%`,
          height: `${(height / rows) * 100}%`,
        } as const;
        return (
          <View key={i} style={[styles.tile, tileStyle]}>
            <ChatMediaTile
              url={url}
              fileType={fileType}
              isBlurred={blurStore.isBlurred(id)}
              onReveal={() => blurStore.unblurAttachment(id)}
              onOpen={() => void openAttachments(message, i)}
              {...touchHandlers}
            />
            {hiddenCount > 0 && i === tiles.length - 1 && (
              <View style={styles.more}>
                <OmbrelText variant="medium18" color={colors.grey[100]}>
                  {plusCount(hiddenCount)}
                </OmbrelText>
              </View>
            )}
          </View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  // Each tile has half a gap around it. The negative margin moves the outer half gaps beyond the bubble, which clips
  // them.
  grid: { margin: -1 },
  tile: { position: 'absolute', padding: 1 },
  more: {
    ...StyleSheet.absoluteFill,
    margin: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#00000080',
    pointerEvents: 'none',
  },
});
