'use no memo';

import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { CollectionPreview } from '../src/collections/CollectionPreview';
import { BlurredOverlay } from '../src/layout/BlurredOverlay';
import { BlurredThumbnail } from '../src/media/BlurredThumbnail';
import { ChatMediaTile } from '../src/media/ChatMediaTile';
import { OmbrelText } from '../src/text/OmbrelText';
import { bundledFileUrl, photo, widePhoto } from './photo';
import { useSamples } from './samples';
import { Stage } from './Stage';

const nothing = () => {};
const clip = bundledFileUrl(require('../assets/welcome_conversations.mp4'));

export function Media() {
  const { circle: name } = useSamples();
  const [isBlurred, setBlurred] = useState(true);
  const tile = { isBlurred, onReveal: () => setBlurred(false), onOpen: () => setBlurred(true) };
  return (
    <ScrollView>
      <Stage title="In messages">
        <View style={styles.row}>
          <ChatMediaTile url={widePhoto} fileType="image/png" {...tile} />
          <ChatMediaTile url={clip} fileType="video/mp4" {...tile} />
        </View>
        <View style={styles.thumbnail}>
          <BlurredThumbnail url={widePhoto} {...tile} />
        </View>
      </Stage>
      <Stage title="Collections">
        <View style={styles.row}>
          <CollectionPreview
            imageUrls={[widePhoto, photo, 'assets/images/poll_post_placeholder.webp']}
            title={{ name, isPublic: false, postsCount: 12 }}
            onTap={nothing}
          />
          <CollectionPreview
            imageUrls={['assets/images/text_or_link_post_placeholder.webp']}
            title={{ name: 'Recipes', isPublic: true, postsCount: 1 }}
            onTap={nothing}
          />
        </View>
        <View style={styles.thumbnail}>
          <CollectionPreview imageUrls={[photo, widePhoto]} cornerRadius={8} iconInset={1} />
        </View>
      </Stage>
      <Stage title="Over a page">
        <View style={styles.row}>
          <OmbrelText variant="regular16">The page behind it, which can hardly be read any more</OmbrelText>
          <BlurredOverlay onClose={nothing}>
            <OmbrelText variant="bold22" style={styles.notice}>
              Something important
            </OmbrelText>
          </BlurredOverlay>
        </View>
      </Stage>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12, height: 200 },
  thumbnail: { width: 32, height: 32 },
  notice: { margin: 'auto' },
});
