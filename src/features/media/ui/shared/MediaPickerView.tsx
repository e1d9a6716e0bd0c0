import { useEffect } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { ImageName } from 'ombrel_ui_components/src/assets/images';
import { OmbrelImageAsset } from 'ombrel_ui_components/src/assets/OmbrelImageAsset';
import { OmbrelPressable } from 'ombrel_ui_components/src/buttons/OmbrelPressable';
import { useCloseOnBack } from 'ombrel_ui_components/src/focus/useCloseOnBack';
import { AnimatedView } from 'ombrel_ui_components/src/motion/AnimatedView';
import { transition } from 'ombrel_ui_components/src/motion/transition';
import { CenteredLoader } from 'ombrel_ui_components/src/notices/CenteredLoader';
import { useStore } from '../../../../core/state/useStore';
import { useStrings } from '../../../../localization/strings';
import type { Strings } from '../../../../localization/textTable';
import { GalleryAssetGrid } from '../picker/GalleryAssetGrid';
import { missingPermissions, type MediaPickerStore, type MediaPickerSource } from './MediaPickerStore';
import { NoAccessView } from '../picker/NoAccessView';

interface Props {
  picker: MediaPickerStore;
  /** The URIs of the attached files. */
  attachedUris: readonly string[];
  onClose: () => void;
}

/** The panel below a text field, for choosing attachments. */
export function MediaPickerView({ picker, attachedUris, onClose }: Props) {
  const state = useStore(picker);
  const texts = useStrings();
  const { height } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  useCloseOnBack(true, onClose);
  useEffect(() => void picker.requestPermissions(), [picker]);
  const missing = missingPermissions(state);
  return (
    <View style={[styles.panel, { height: Math.min(360, height * 0.42), paddingBottom: bottom }]}>
      <View role="tablist" style={styles.sources}>
        {picker.owner.sources.map((source) => (
          <OmbrelPressable
            key={source}
            role="tab"
            label={labelOf(source, texts)}
            selected={source === state.source}
            onTap={() => void picker.select(source)}
            style={[styles.source, source !== state.source && styles.unselected]}
          >
            <OmbrelImageAsset name={icons[source]} width={24} />
            <AnimatedView
              style={[styles.line, widthTransition, { width: source === state.source ? 24 : 0 }]}
            />
          </OmbrelPressable>
        ))}
      </View>
      {missing.length > 0 ? (
        <NoAccessView missingPermissions={missing} onOpenSettings={() => void picker.openSettings()} />
      ) : state.isFirstRequestPending ? (
        <CenteredLoader />
      ) : (
        <OpenGallery picker={picker} attachedUris={attachedUris} />
      )}
    </View>
  );
}

function OpenGallery({ picker, attachedUris }: Pick<Props, 'picker' | 'attachedUris'>) {
  useEffect(() => picker.gallery.open(), [picker]);
  return (
    <GalleryAssetGrid
      gallery={picker.gallery}
      attachedUris={attachedUris}
      onTap={(asset, isChosen) => void picker.toggle(asset, isChosen)}
      onChooseOtherFiles={() => void picker.chooseOtherFiles()}
    />
  );
}

const icons: Record<MediaPickerSource, ImageName> = {
  gallery: 'assets/images/upload_photo.webp',
  file: 'assets/images/paper.webp',
  cameraImage: 'assets/images/take_photo.webp',
  cameraVideo: 'assets/images/take_video.webp',
};

const labelOf = (source: MediaPickerSource, texts: Strings) =>
  ({
    gallery: texts.gallery,
    file: texts.documentLabel,
    cameraImage: texts.takePictureLabel,
    cameraVideo: texts.recordLabel,
  })[source];

const widthTransition = transition('width', 300);

const styles = StyleSheet.create({
  // Leaves room for a long text above.
  panel: { flexShrink: 1 },
  sources: { flexDirection: 'row', justifyContent: 'space-around', paddingHorizontal: 16 },
  source: { minWidth: 56, height: 48, alignItems: 'center', justifyContent: 'center', gap: 6 },
  unselected: { opacity: 0.4 },
  line: { height: 3, borderRadius: 2, backgroundColor: '#2B3F6C' },
});
