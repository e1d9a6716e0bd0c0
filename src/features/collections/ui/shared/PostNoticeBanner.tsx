import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { OmbrelPressable } from 'ombrel_ui_components/src/buttons/OmbrelPressable';
import { imageForUrl } from 'ombrel_ui_components/src/images/imageSource';
import { OmbrelImageView } from 'ombrel_ui_components/src/images/OmbrelImageView';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { useStrings } from '../../../../localization/strings';
import type { Post } from '../../../posts/domain/post';

/** Confirms that a post was saved. A tap opens the user's collections to choose one. */
export function PostNoticeBanner({ post, onTap }: { post: Post; onTap: () => void }) {
  const { savedToGeneral, tapToSelectCollection } = useStrings();
  const picture = pictureOf(post);
  const { width } = useWindowDimensions();
  return (
    <OmbrelPressable onTap={onTap} style={[styles.banner, { width: 0.7 * width }]}>
      {picture !== '' && (
        <View style={styles.picture}>
          <OmbrelImageView source={imageForUrl(picture, { fit: 'cover' })} />
        </View>
      )}
      <View style={styles.texts}>
        <OmbrelText variant="regular16" color={colors.blue[600]}>
          {savedToGeneral}
        </OmbrelText>
        <OmbrelText variant="light14">{tapToSelectCollection}</OmbrelText>
      </View>
    </OmbrelPressable>
  );
}

function pictureOf({ content }: Post): string {
  if (content.type === 'IMAGE') return content.url;
  return content.type === 'VIDEO' ? content.thumbnailUrl : '';
}

const styles = StyleSheet.create({
  banner: {
    maxWidth: 320,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingLeft: 20,
    paddingRight: 24,
    paddingVertical: 12,
    borderRadius: 100,
    backgroundColor: '#FFFFFF',
    boxShadow: '0px 4px 40px 0px #4B546629',
  },
  picture: { width: 32, height: 32, borderRadius: 12, overflow: 'hidden' },
  texts: { flex: 1 },
});
