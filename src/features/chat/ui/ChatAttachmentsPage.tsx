import { useEffect, useRef, useState, type ComponentRef } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { OmbrelAppBar } from 'ombrel_ui_components/src/bars/OmbrelAppBar';
import { InvertedSystemBarsStyle } from 'ombrel_ui_components/src/bars/SystemBarsStyle';
import { GradientShade } from 'ombrel_ui_components/src/images/GradientShade';
import { imageForUrl } from 'ombrel_ui_components/src/images/imageSource';
import { MissingPicture } from 'ombrel_ui_components/src/images/MissingPicture';
import { OmbrelImageView } from 'ombrel_ui_components/src/images/OmbrelImageView';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { softTextShadow } from 'ombrel_ui_components/src/theme/textShadows';
import { OmbrelVideoView } from 'ombrel_ui_components/src/video/OmbrelVideoView';
import { useStrings } from '../../../localization/strings';
import type { Strings } from '../../../localization/textTable';
import { timeOfDay } from '../../../localization/timeOfDay';
import { isDocument, type ChatMessage } from '../domain/chatMessage';

interface Props {
  message: ChatMessage;
  initialIndex: number;
}

/** Shows the pictures and videos of a message in full screen. The user swipes from one to the next. */
export default function ChatAttachmentsPage({ message, initialIndex }: Props) {
  const { author, createdAt } = message;
  const pictures = message.attachments.filter((attachment) => !isDocument(attachment));
  const texts = useStrings();
  const { width } = useWindowDimensions();
  const pager = useRef<ComponentRef<typeof ScrollView>>(null);
  const [shownIndex, setShownIndex] = useState(initialIndex);
  const currentIndex = useRef(initialIndex);
  useEffect(() => {
    pager.current?.scrollTo({ x: currentIndex.current * width, animated: false });
  }, [width]);
  const time = sentTimeLabel(createdAt, texts);
  return (
    <InvertedSystemBarsStyle>
      <View style={styles.page}>
        <ScrollView
          ref={pager}
          horizontal
          pagingEnabled
          showsHorizontalScrollIndicator={false}
          scrollEventThrottle={16}
          onScroll={({ nativeEvent }) => {
            currentIndex.current = Math.round(nativeEvent.contentOffset.x / width);
            setShownIndex(currentIndex.current);
          }}
          style={StyleSheet.absoluteFill}
          contentContainerStyle={styles.whole}
        >
          {pictures.map(({ url, fileType }, i) => (
            <View key={url} aria-hidden={i !== shownIndex} style={[styles.whole, { width }]}>
              {fileType.startsWith('video') ? (
                <OmbrelVideoView source={url} framed paused={i !== shownIndex} controls={{}} />
              ) : (
                <OmbrelImageView
                  source={imageForUrl(url, { fit: 'contain' })}
                  label={texts.pictureLabel}
                  fallback={<MissingPicture />}
                />
              )}
            </View>
          ))}
        </ScrollView>
        <GradientShade look="bar" />
        <OmbrelAppBar
          iconColor={colors.grey[100]}
          centerTitle={false}
          titleView={
            <View>
              <OmbrelText
                variant="medium16"
                role="heading"
                color={colors.grey[100]}
                numberOfLines={1}
                style={softTextShadow}
              >
                {author.username}
              </OmbrelText>
              {time !== '' && (
                <OmbrelText variant="regular14" color={colors.grey[100]} style={softTextShadow}>
                  {time}
                </OmbrelText>
              )}
            </View>
          }
        />
      </View>
    </InvertedSystemBarsStyle>
  );
}

/** The time of day for a message from today, otherwise the date. */
function sentTimeLabel(createdAt: string, texts: Strings): string {
  const date = new Date(createdAt);
  if (Number.isNaN(date.getTime())) return '';
  const isToday = date.toDateString() === new Date().toDateString();
  return isToday ? timeOfDay(date, texts, true) : date.toLocaleDateString('en-US', numericDate);
}

const numericDate = { month: '2-digit', day: '2-digit', year: 'numeric' } as const;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.grey[900] },
  whole: { height: '100%' },
});
