import { StyleSheet, useWindowDimensions } from 'react-native';
import { OmbrelImageAsset } from 'ombrel_ui_components/src/assets/OmbrelImageAsset';
import { OmbrelPressable } from 'ombrel_ui_components/src/buttons/OmbrelPressable';
import { imageForUrl } from 'ombrel_ui_components/src/images/imageSource';
import { MissingPicture } from 'ombrel_ui_components/src/images/MissingPicture';
import { OmbrelImageView } from 'ombrel_ui_components/src/images/OmbrelImageView';
import { PlainView } from 'ombrel_ui_components/src/layout/PlainView';
import { TwoAnswerPoll } from 'ombrel_ui_components/src/polls/TwoAnswerPoll';
import { LinkPreviewCard } from 'ombrel_ui_components/src/posts/LinkPreviewCard';
import { wholeText } from 'ombrel_ui_components/src/posts/postShapes';
import { textPostGradient } from 'ombrel_ui_components/src/posts/textPostGradient';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { strongTextShadow } from 'ombrel_ui_components/src/theme/textShadows';
import { useStrings } from '../../../../../localization/strings';
import type { PostContent } from '../../../domain/post';
import { PollQuestion } from '../../post/PollQuestion';

interface Props {
  content: PostContent;
  onOpen: () => void;
}

/** The content of a post without any controls: a tap anywhere opens the post. */
export function PostCardContent({ content, onOpen }: Props) {
  const texts = useStrings();
  const { height } = useWindowDimensions();
  const labels = {
    TEXT: undefined,
    IMAGE: texts.pictureLabel,
    VIDEO: texts.videoLabel,
    LINK: undefined,
    POLL: undefined,
  };
  return (
    <OmbrelPressable label={labels[content.type]} onTap={onOpen} style={styles.post}>
      {content.type === 'POLL' && <PollQuestion poll={content} maxLines={3} />}
      <PlainView
        style={[
          styles.box,
          // In a wide window, the aspect ratio alone would make it too high.
          content.type !== 'TEXT' && {
            aspectRatio: content.type === 'IMAGE' ? 1.2 : 0.7,
            maxHeight: height * 0.7,
          },
        ]}
      >
        <Content content={content} />
      </PlainView>
    </OmbrelPressable>
  );
}

function Content({ content }: { content: PostContent }) {
  switch (content.type) {
    case 'TEXT':
      return (
        <PlainView style={[styles.text, textPostGradient(content.color)]}>
          <OmbrelText variant="light16" color={colors.grey[100]} style={strongTextShadow}>
            {wholeText(content)}
          </OmbrelText>
        </PlainView>
      );
    case 'IMAGE':
      return (
        <OmbrelImageView source={imageForUrl(content.url, { fit: 'cover' })} fallback={<MissingPicture />} />
      );
    case 'VIDEO':
      return (
        <>
          <OmbrelImageView source={imageForUrl(content.thumbnailUrl, { fit: 'cover' })} />
          <PlainView style={styles.centered}>
            <PlainView style={styles.disc}>
              <OmbrelImageAsset name="assets/images/play.webp" width={32} color="#FFFFFF" />
            </PlainView>
          </PlainView>
        </>
      );
    case 'LINK':
      return <LinkPreviewCard {...content} height="100%" cornerRadius={0} />;
    case 'POLL':
      return <TwoAnswerPoll poll={content} />;
  }
}

const styles = StyleSheet.create({
  post: { paddingHorizontal: 16, paddingVertical: 8, gap: 12 },
  box: { borderRadius: 8, overflow: 'hidden', backgroundColor: colors.blueGrey[300], pointerEvents: 'none' },
  text: { padding: 20 },
  centered: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  disc: { padding: 12, borderRadius: 28, backgroundColor: '#0000008A' },
});
