import { StyleSheet, View } from 'react-native';
import { OmbrelImageAsset } from 'ombrel_ui_components/src/assets/OmbrelImageAsset';
import { OmbrelIconButton } from 'ombrel_ui_components/src/buttons/OmbrelIconButton';
import { OmbrelPressable } from 'ombrel_ui_components/src/buttons/OmbrelPressable';
import { TileBackground } from 'ombrel_ui_components/src/posts/TileBackground';
import { OmbrelLoader } from 'ombrel_ui_components/src/signs/OmbrelLoader';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { useStrings } from '../../../../../localization/strings';
import { VideoThumbnail } from '../../../../media/ui/shared/VideoThumbnail';
import type { PostContent } from '../../../domain/post';
import type { QueuedPost } from '../../../domain/PostUploadQueue';
import { previewContentOf } from '../../../domain/previewContentOf';

interface Props {
  upload: QueuedPost;
  onTap: () => void;
  onClose: () => void;
}

/** A post that is being uploaded, with its progress. */
export function UploadTile({ upload: { post, status }, onTap, onClose }: Props) {
  const { closeAction, failedStatus, uploadedStatus, uploadPercent } = useStrings();
  const isFailed = status.kind === 'failed';
  const preview = previewContentOf(post.content);
  const statusText = {
    inProgress: status.kind === 'inProgress' ? uploadPercent(status.progress).trim() : '',
    failed: failedStatus,
    success: uploadedStatus,
  }[status.kind];
  return (
    <View style={[styles.tile, isFailed && styles.failed]}>
      <TileBackground content={preview} />
      {post.content.type === 'VIDEO' && (
        <View style={StyleSheet.absoluteFill}>
          <VideoThumbnail uri={post.content.file.uri} />
        </View>
      )}
      <OmbrelPressable
        onTap={status.kind === 'inProgress' ? undefined : onTap}
        style={[StyleSheet.absoluteFill, styles.shade]}
      >
        <OmbrelText variant="regular14" color={colors.grey[100]} numberOfLines={3}>
          {previewTextOf(preview)}
        </OmbrelText>
        <View style={styles.status}>
          {status.kind === 'inProgress' ? (
            <OmbrelLoader size={12} color={colors.grey[100]} />
          ) : (
            <OmbrelImageAsset
              name={isFailed ? 'assets/images/upload_failed.webp' : 'assets/images/upload_success.webp'}
              width={12}
            />
          )}
          <OmbrelText variant="medium12" color={colors.grey[100]} numberOfLines={1} style={styles.words}>
            {statusText}
          </OmbrelText>
        </View>
      </OmbrelPressable>
      {status.kind !== 'inProgress' && (
        <View style={styles.close}>
          <OmbrelIconButton
            label={closeAction}
            asset="assets/images/upload_close.webp"
            size={20}
            iconSize={12}
            iconColor={isFailed ? '#FFFFFF' : colors.grey[600]}
            backgroundColor={isFailed ? colors.red[500] : '#FFFFFF'}
            onTap={onClose}
          />
        </View>
      )}
    </View>
  );
}

function previewTextOf(content: PostContent): string {
  if (content.type === 'LINK') return content.url.replace(/^https?:\/\/(?:www\.)?/, '');
  return content.type === 'POLL' ? content.question : content.text.trim();
}

const styles = StyleSheet.create({
  tile: {
    width: 76,
    height: 124,
    borderRadius: 8,
    overflow: 'hidden',
    backgroundColor: colors.blueGrey[700],
  },
  failed: { borderWidth: 2, borderColor: colors.red[500] },
  shade: { backgroundColor: '#00000066', justifyContent: 'space-between', padding: 4, paddingTop: 28 },
  status: { flexDirection: 'row', alignItems: 'center', gap: 2 },
  // Overrides the larger font of large phones, because the tile has the same size on all phones.
  words: { flexShrink: 1, fontSize: 12, lineHeight: 14.4 },
  close: { position: 'absolute', top: 4, right: 4 },
});
