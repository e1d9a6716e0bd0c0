'use no memo';

import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { AddLinkBox } from '../src/composer/AddLinkBox';
import { AttachmentRemoveRow } from '../src/unused/AttachmentRemoveRow';
import { CameraPlaceholder } from '../src/composer/CameraPlaceholder';
import { CapturedMediaPreview } from '../src/composer/CapturedMediaPreview';
import { ComposerKindTabs } from '../src/composer/ComposerKindTabs';
import { LinkPreviewEditor } from '../src/composer/LinkPreviewEditor';
import { PollImageSlots } from '../src/composer/PollImageSlots';
import { photo, widePhoto } from './photo';
import { useSamples } from './samples';
import { Stage } from './Stage';

/**
 * Shared by the samples whose callbacks have no visible effect here, so tapping them changes
 * nothing on the page.
 */
const nothing = () => {};
/**
 * The const assertion keeps the five literals, so the state type below is derived from this list
 * and a kind added here is accepted there without a second edit.
 */
const kinds = ['LINK', 'IMAGE', 'VIDEO', 'POLL', 'TEXT'] as const;

export function Composer() {
  const { circle } = useSamples();
  const [kind, setKind] = useState<(typeof kinds)[number]>('TEXT');
  // Picking alternates this between its starting value and the photo. The handler ignores whatever
  // the component passes, so a pick on either slot changes the left image, while the right one
  // stays widePhoto.
  const [leftImage, setLeftImage] = useState('');
  // Both tab rows are spread from this one object, so choosing a kind in the dark-text row also
  // moves the selection in the light-text row over the picture. Only textColor differs between
  // them.
  const tabs = { kinds, selected: kind, onSelect: setKind };
  // The title comes from the samples so that the link preview is also tried with a long circle
  // name when long texts are on.
  const metadata = { title: circle, description: 'what the page says about itself', imageUrl: widePhoto };
  return (
    <ScrollView>
      <Stage title="ComposerKindTabs">
        <ComposerKindTabs {...tabs} textColor="dark" />
      </Stage>
      <Stage title="ComposerKindTabs, over a picture" dark>
        <ComposerKindTabs {...tabs} textColor="light" />
      </Stage>
      <Stage title="Links">
        <AddLinkBox onTap={nothing} />
        <LinkPreviewEditor
          url="https://example.org"
          metadata={metadata}
          onPreviewTap={nothing}
          onChangeLink={nothing}
        />
      </Stage>
      <Stage title="AttachmentRemoveRow">
        <AttachmentRemoveRow
          icon="assets/images/paper_clip.webp"
          text="programme.pdf"
          removeLabel="remove programme.pdf"
          onRemove={nothing}
        />
      </Stage>
      <Stage title="PollImageSlots">
        <PollImageSlots images={[leftImage, widePhoto]} onPick={() => setLeftImage(leftImage ? '' : photo)} />
      </Stage>
      <Stage title="Without camera access, and with a new photo">
        <View style={styles.page}>
          <CameraPlaceholder deniedPermission="camera" onOpenSettings={nothing} />
        </View>
        <View style={styles.page}>
          <CameraPlaceholder deniedPermission="microphone" onOpenSettings={nothing} />
        </View>
        <View style={styles.page}>
          <CapturedMediaPreview kind="IMAGE" uri={photo} onReplace={nothing} />
        </View>
      </Stage>
    </ScrollView>
  );
}

/**
 * The surrounding ScrollView gives its content no fixed height, so each camera or preview sample
 * gets one here to fill. Clipping makes the rounded corners cut the content too.
 */
const styles = StyleSheet.create({ page: { height: 480, borderRadius: 16, overflow: 'hidden' } });
