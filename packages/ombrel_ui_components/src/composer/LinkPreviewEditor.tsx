import { StyleSheet, View } from 'react-native';
import { OmbrelButton } from '../buttons/OmbrelButton';
import { useUiTexts } from '../OmbrelUiProvider';
import { LinkPreviewCard } from '../posts/LinkPreviewCard';
import type { LinkMetadata } from '../posts/postShapes';
import { colors } from '../theme/colors';

type Props = {
  url: string;
  metadata: LinkMetadata;
  onPreviewTap: (url: string) => void;
  onChangeLink: () => void;
};

/** A preview of a link in a new post, with a button to change the link. */
export function LinkPreviewEditor({ url, metadata, onPreviewTap, onChangeLink }: Props) {
  const { changeLink } = useUiTexts();
  return (
    <View style={styles.editor}>
      <LinkPreviewCard url={url} metadata={metadata} onTap={onPreviewTap} />
      <View style={styles.end}>
        <OmbrelButton
          title={changeLink}
          style="outlined"
          leadingIcon="assets/images/change_link.webp"
          contentColor={colors.pink[600]}
          borderColor={colors.pink[500]}
          onTap={onChangeLink}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  editor: { padding: 24, gap: 24 },
  end: { flexDirection: 'row', justifyContent: 'flex-end' },
});
