import { StyleSheet, View } from 'react-native';
import { imageForUrl } from 'ombrel_ui_components/src/images/imageSource';
import { OmbrelImageView } from 'ombrel_ui_components/src/images/OmbrelImageView';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { openLinkInText } from '../../../../core/navigation/openLinkInText';
import type { LinkMetadata } from '../../../posts/domain/post';
import { QuoteBox } from './QuoteBox';
import { ownBubble } from './MessageBubble';
import { PressableInMessage } from './MessageTouch';

export function MessageLinkPreview({ preview }: { preview: LinkMetadata }) {
  const { title, description, imageUrl, url } = preview;
  return (
    <PressableInMessage role="link" onTap={() => openLinkInText(url)}>
      <QuoteBox bar={ownBubble} background={colors.grey[200]}>
        <View style={styles.texts}>
          <OmbrelText variant="medium14" color={colors.grey[800]} numberOfLines={4}>
            {title || url}
          </OmbrelText>
          {description !== '' && (
            <OmbrelText variant="regular14" color={colors.grey[600]} numberOfLines={4}>
              {description}
            </OmbrelText>
          )}
        </View>
        {imageUrl !== '' && <OmbrelImageView source={imageForUrl(imageUrl)} style={styles.picture} />}
      </QuoteBox>
    </PressableInMessage>
  );
}

const styles = StyleSheet.create({
  texts: { flex: 1, gap: 2 },
  picture: { width: 30, height: 30, borderRadius: 6 },
});
