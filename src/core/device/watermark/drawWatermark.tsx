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

type Screenshot = { path: string } | { error: unknown };

/** Adds the logo and a text to an upright photo. Renders them in an off-screen view and takes a screenshot of it. */
export async function drawWatermark({ uri, name }: PickedImage, text: string): Promise<PickedImage> {
  const size = await SystemImage.getSize(uri);
  let finish!: (screenshot: Screenshot) => void;
  const screenshot = new Promise<Screenshot>((resolve) => (finish = resolve));
  void renderForScreenshot(<WatermarkedPhoto {...{ uri, text, ...size }} onEnd={finish} />, screenshot);
  const result = await screenshot;
  if ('error' in result) throw result.error;
  const file = new File(result.path);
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
  onEnd: (screenshot: Screenshot) => void;
}

function WatermarkedPhoto({ uri, text, width, height, onEnd }: Props) {
  const view = useRef<ComponentRef<typeof View>>(null);
  const displayedImages = useRef(0);
  const captureWhenBothDisplayed = async () => {
    displayedImages.current += 1;
    if (displayedImages.current < 2) return;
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
    onDisplay: () => void captureWhenBothDisplayed(),
    onError: ({ error }: { error: string }) => onEnd({ error: new Error(error) }),
  };
  // Render at the resolution of the photo: Android would only enlarge a smaller view.
  const pointsPerPixel = 1 / PixelRatio.get();
  const layout = watermarkLayout({ width, height }, logo);
  return (
    <View
      ref={view}
      collapsable={false}
      style={[styles.offScreen, { width: width * pointsPerPixel, height: height * pointsPerPixel }]}
    >
      <Image source={uri} {...pictureProps} style={StyleSheet.absoluteFill} />
      <Image
        source={logo.source}
        {...pictureProps}
        style={{
          position: 'absolute',
          left: layout.logo.left * pointsPerPixel,
          top: layout.logo.top * pointsPerPixel,
          width: layout.logo.width * pointsPerPixel,
          height: layout.logo.height * pointsPerPixel,
        }}
      />
      <Text
        allowFontScaling={false}
        numberOfLines={1}
        style={[
          styles.handle,
          {
            right: (width - layout.handle.right) * pointsPerPixel,
            top: layout.handle.top * pointsPerPixel,
            fontSize: layout.handle.fontSize * pointsPerPixel,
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
  offScreen: { position: 'absolute', top: 0, left: 10_000 },
  handle: { position: 'absolute', color: '#FFFFFF', fontWeight: '600' },
});
