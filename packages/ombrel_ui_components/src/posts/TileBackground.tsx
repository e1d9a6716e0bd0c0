import { StyleSheet } from 'react-native';
import { PlainView } from '../layout/PlainView';
import { GradientShade } from '../images/GradientShade';
import { imageForUrl } from '../images/imageSource';
import { KeyColourBox } from '../images/KeyColourBox';
import { OmbrelImageView } from '../images/OmbrelImageView';
import type { PostContent } from './postShapes';
import { textPostGradient } from './textPostGradient';

/** The background of a post's tile, behind its text. */
export function TileBackground({ content }: { content: PostContent }) {
  switch (content.type) {
    case 'TEXT':
      return <PlainView style={[StyleSheet.absoluteFill, textPostGradient(content.color)]} />;
    case 'IMAGE':
      return <Picture url={content.url} />;
    case 'VIDEO':
      return <Picture url={content.thumbnailUrl} />;
    case 'LINK':
      return (
        <>
          <Picture url={content.metadata.imageUrl} colourKey={content.url} />
          <GradientShade look="words" />
        </>
      );
    case 'POLL':
      return (
        <PlainView style={[StyleSheet.absoluteFill, styles.halves]}>
          {content.answers.map(({ id, imageUrl }) => (
            <PlainView key={id} style={styles.half}>
              <Picture url={imageUrl} colourKey={id} />
            </PlainView>
          ))}
        </PlainView>
      );
  }
}

function Picture({ url, colourKey = url }: { url: string; colourKey?: string }) {
  return (
    <PlainView style={StyleSheet.absoluteFill}>
      <OmbrelImageView
        source={imageForUrl(url, { fit: 'cover' })}
        placeholder={<KeyColourBox colourKey={colourKey} />}
      />
    </PlainView>
  );
}

const styles = StyleSheet.create({ halves: { flexDirection: 'row' }, half: { flex: 1 } });
