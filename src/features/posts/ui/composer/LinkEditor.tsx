import { ScrollView, StyleSheet, View } from 'react-native';
import { AddLinkBox } from 'ombrel_ui_components/src/composer/AddLinkBox';
import { LinkPreviewEditor } from 'ombrel_ui_components/src/composer/LinkPreviewEditor';
import { readingColumn } from 'ombrel_ui_components/src/layout/readingColumn';
import { FadeOnChange } from 'ombrel_ui_components/src/motion/FadeOnChange';
import { OmbrelShake } from 'ombrel_ui_components/src/motion/OmbrelShake';
import { OmbrelLoader } from 'ombrel_ui_components/src/signs/OmbrelLoader';
import { openLink } from '../../../../core/device/openLink';
import type { LinkMetadata } from '../../domain/post';

interface Props {
  link: string;
  preview?: LinkMetadata;
  isLoading: boolean;
  shakeCount: number;
  onPaste: () => void;
  onChange: () => void;
}

/** Lets the user paste a link, and shows the preview that the post will have. */
export function LinkEditor({ link, preview, isLoading, shakeCount, onPaste, onChange }: Props) {
  const visiblePart = isLoading ? 'loader' : preview ? 'preview' : 'box';
  return (
    <ScrollView contentContainerStyle={readingColumn}>
      <FadeOnChange contentKey={visiblePart}>
        {isLoading && (
          <View style={styles.loader}>
            <OmbrelLoader />
          </View>
        )}
        {!isLoading && preview && (
          <LinkPreviewEditor url={link} metadata={preview} onPreviewTap={openLink} onChangeLink={onChange} />
        )}
        {visiblePart === 'box' && (
          <OmbrelShake trigger={shakeCount}>
            <AddLinkBox onTap={onPaste} />
          </OmbrelShake>
        )}
      </FadeOnChange>
    </ScrollView>
  );
}

const styles = StyleSheet.create({ loader: { alignItems: 'center', padding: 64 } });
