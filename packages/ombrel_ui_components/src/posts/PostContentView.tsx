import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import type { AvatarPerson } from '../avatars/PersonAvatar';
import { imageForUrl } from '../images/imageSource';
import { OmbrelImageView } from '../images/OmbrelImageView';
import { DeletedPostNotice } from '../notices/DeletedNotice';
import type { PollSide } from '../polls/PollAnswerPane';
import { TwoAnswerPoll } from '../polls/TwoAnswerPoll';
import { OmbrelLinkifiedText } from '../text/OmbrelLinkifiedText';
import { OmbrelText } from '../text/OmbrelText';
import { colors } from '../theme/colors';
import { OmbrelVideoView } from '../video/OmbrelVideoView';
import { LinkPreviewCard } from './LinkPreviewCard';
import { wholeText, type Post } from './postShapes';

export type PostContentViewProps = {
  post: Pick<Post, 'content' | 'deleted'>;
  /** Called for the link of a link post, and for links in a post's text. */
  onLinkTap?: (link: string) => void;
  onMediaTap?: () => void;
  /** Replaces the plain picture or video, in the same size. */
  media?: ReactNode;
  onPollVote: (side: PollSide) => void;
  onPollDoubleTap?: () => void;
  isVoting?: boolean;
  /** The signed-in user, whose picture is shown on the selected answer of a poll. */
  voter?: AvatarPerson;
  /** Color of the caption. The default is for a light background. */
  captionColor?: string;
};

/** The content of a post of any type. */
export function PostContentView(props: PostContentViewProps) {
  const { post, onLinkTap, onMediaTap, media, onPollVote, onPollDoubleTap, isVoting, voter } = props;
  const { captionColor = colors.blueGrey[800] } = props;
  const { height } = useWindowDimensions();
  const mediaBox = [styles.media, { height: height / 2.4 }];
  const { content, deleted } = post;
  if (deleted) {
    return (
      <View style={styles.padded}>
        <DeletedPostNotice />
      </View>
    );
  }
  switch (content.type) {
    case 'TEXT':
      return (
        <OmbrelLinkifiedText
          variant="regular18"
          text={wholeText(content)}
          onLinkTap={onLinkTap}
          style={styles.text}
        />
      );
    case 'IMAGE':
      return (
        <MediaPostBody caption={content.text} color={captionColor}>
          <View style={mediaBox}>
            {media ?? <OmbrelImageView source={imageForUrl(content.url, { fit: 'contain' })} />}
          </View>
        </MediaPostBody>
      );
    case 'VIDEO':
      return (
        <MediaPostBody caption={content.text} color={captionColor}>
          {media ? (
            <View style={mediaBox}>{media}</View>
          ) : (
            <OmbrelVideoView source={content.url} onTap={onMediaTap} />
          )}
        </MediaPostBody>
      );
    case 'LINK':
      return (
        <View style={styles.padded}>
          {/* The minimum height leaves room for both texts in a low window. */}
          <LinkPreviewCard
            {...content}
            height={Math.max(height / 4.9, 124)}
            cornerRadius={8}
            onTap={onLinkTap}
          />
        </View>
      );
    case 'POLL':
      return (
        <View style={styles.padded}>
          <View style={{ height: height / 2.4 }}>
            <TwoAnswerPoll
              poll={content}
              onVote={onPollVote}
              onDoubleTap={onPollDoubleTap}
              isBusy={isVoting}
              voter={voter}
              hasRoundCorners
            />
          </View>
        </View>
      );
  }
}

/** A picture or video with its caption. */
function MediaPostBody(props: { caption: string; color: string; children: ReactNode }) {
  const { caption, color, children } = props;
  return (
    <View>
      {caption !== '' && (
        <OmbrelText variant="semiBold18" color={color} style={styles.caption}>
          {caption}
        </OmbrelText>
      )}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  padded: { padding: 16 },
  text: { paddingHorizontal: 16, paddingVertical: 8 },
  caption: { paddingHorizontal: 16, paddingTop: 12, paddingBottom: 8 },
  media: { marginVertical: 8, backgroundColor: '#000000' },
});
