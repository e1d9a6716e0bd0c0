import { File } from 'expo-file-system';
import { Image } from 'expo-image';
import { useRef, type ComponentRef } from 'react';
import { Image as SystemImage, PixelRatio, StyleSheet, Text, View } from 'react-native';
import { captureRef } from 'react-native-view-shot';
import { images } from 'ombrel_ui_components/src/assets/images';
import type { PickedImage } from '../../files/PickedFile';
import { renderForScreenshot } from '../../overlays/overlays';
import { watermarkLayout } from './watermarkLayout';

const logo = images['assets/images/ombrel_logo_with_text.webp'];

type Shot = { path: string } | { error: unknown };

/** Adds the logo and a text to an upright photo. Renders them in an off-screen view and takes a screenshot of it. */
export async function drawWatermark({ uri, name }: PickedImage, text: string): Promise<PickedImage> {
  const size = await SystemImage.getSize(uri);
  let end!: (shot: Shot) => void;
  const shot = new Promise<Shot>((settle) => (end = settle));
  void renderForScreenshot(<MarkedPhoto {...{ uri, text, ...size }} onEnd={end} />, shot);
  const answer = await shot;
  if ('error' in answer) throw answer.error;
  const file = new File(answer.path);
  return {
    name: `${name.replace(/\.\w+$/, '')}.png`,
    type: 'image/png',
    size: file.size,
    source: file.uri,
    uri: file.uri,
  };
}

interface Props {
  uri: string;
  text: string;
  /** In pixels. */
  width: number;
  height: number;
  onEnd: (shot: Shot) => void;
}

function MarkedPhoto({ uri, text, width, height, onEnd }: Props) {
  const view = useRef<ComponentRef<typeof View>>(null);
  const shown = useRef(0);
  const shootOnceShown = async () => {
    shown.current += 1;
    if (shown.current < 2) return;
    try {
      // On iPhones, the default method returns a blank picture for large views.
      const path = await captureRef(view, { format: 'png', useRenderInContext: true });
      onEnd({ path: path.startsWith('file://') ? path : `file://${path}` });
    } catch (error) {
      onEnd({ error });
    }
  };
  const pictureProps = {
    allowDownscaling: false,
    onDisplay: () => void shootOnceShown(),
    onError: ({ error }: { error: string }) => onEnd({ error: new Error(error) }),
  };
  // Render at the resolution of the photo: Android would only enlarge a smaller view.
  const point = 1 / PixelRatio.get();
  const layout = watermarkLayout({ width, height }, logo);
  return (
    <View
      ref={view}
      collapsable={false}
      style={[styles.beside, { width: width * point, height: height * point }]}
    >
      <Image source={uri} {...pictureProps} style={StyleSheet.absoluteFill} />
      <Image
        source={logo.source}
        {...pictureProps}
        style={{
          position: 'absolute',
          left: layout.logo.left * point,
          top: layout.logo.top * point,
          width: layout.logo.width * point,
          height: layout.logo.height * point,
        }}
      />
      <Text
        allowFontScaling={false}
        numberOfLines={1}
        style={[
          styles.handle,
          {
            right: (width - layout.handle.right) * point,
            top: layout.handle.top * point,
            fontSize: layout.handle.fontSize * point,
          },
        ]}
      >
        {text}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  // Off-screen on every device.
  beside: { position: 'absolute', top: 0, left: 10_000 },
  handle: { position: 'absolute', color: '#FFFFFF', fontWeight: '600' },
});
