import { StyleSheet, View } from 'react-native';
import { OmbrelImageAsset } from '../assets/OmbrelImageAsset';
import { MaybePressable } from '../buttons/MaybePressable';
import { imageForUrl, isAssetImageUrl } from '../images/imageSource';
import { OmbrelImageView } from '../images/OmbrelImageView';
import { useUiTexts } from '../OmbrelUiProvider';
import { OmbrelText } from '../text/OmbrelText';
import { colors } from '../theme/colors';

type Props = {
  /** The pictures of the collection's posts. The first three are shown. */
  imageUrls: readonly string[];
  /** Shown below the pictures. */
  title?: { name: string; isPublic: boolean; postsCount: number };
  cornerRadius?: number;
  /** Space next to the icons that represent posts without a picture. */
  iconInset?: number;
  onTap?: () => void;
};

/** A collection of saved posts, with one large and two small pictures. Fills its container. */
export function CollectionPreview({ imageUrls, title, cornerRadius = 24, iconInset = 24, onTap }: Props) {
  const [first, second, third] = imageUrls;
  return (
    <MaybePressable onTap={onTap} style={styles.preview}>
      <View style={[styles.pictures, { borderRadius: cornerRadius }]}>
        <View style={styles.large}>
          <Cell url={first} iconInset={iconInset} />
        </View>
        <View style={styles.small}>
          <Cell url={second} iconInset={iconInset / 2} />
          <Cell url={third} iconInset={iconInset / 2} />
        </View>
      </View>
      {title && <CollectionTitle {...title} />}
    </MaybePressable>
  );
}

function Cell({ url = '', iconInset }: { url?: string; iconInset: number }) {
  return (
    <View style={[styles.cell, isAssetImageUrl(url) && { paddingHorizontal: iconInset }]}>
      {isAssetImageUrl(url) ? (
        <OmbrelImageAsset name={url} fit="contain" style={styles.icon} />
      ) : (
        url !== '' && <OmbrelImageView source={imageForUrl(url, { fit: 'cover' })} />
      )}
    </View>
  );
}

function CollectionTitle({ name, isPublic, postsCount }: NonNullable<Props['title']>) {
  const texts = useUiTexts();
  return (
    <View>
      <View style={styles.name}>
        {!isPublic && <OmbrelImageAsset name="assets/images/lock.webp" width={14} color={colors.grey[900]} />}
        <OmbrelText variant="medium14" numberOfLines={1} style={styles.shrinks}>
          {name}
        </OmbrelText>
      </View>
      <OmbrelText variant="regular14" color={colors.grey[600]} numberOfLines={1}>
        {texts.postsCount(postsCount)}
      </OmbrelText>
    </View>
  );
}

const styles = StyleSheet.create({
  preview: { flex: 1, gap: 6 },
  pictures: { flex: 1, flexDirection: 'row', gap: 3, overflow: 'hidden' },
  large: { flex: 2 },
  small: { flex: 1, gap: 3 },
  cell: { flex: 1, backgroundColor: colors.grey[300] },
  icon: { width: '100%', height: '100%' },
  name: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  shrinks: { flexShrink: 1 },
});
