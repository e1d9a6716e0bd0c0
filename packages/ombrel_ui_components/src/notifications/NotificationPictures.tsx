import { StyleSheet, View } from 'react-native';
import { OmbrelImageAsset } from '../assets/OmbrelImageAsset';
import { OmbrelAvatar } from '../avatars/OmbrelAvatar';
import { imageForUrl } from '../images/imageSource';
import { OmbrelImageView } from '../images/OmbrelImageView';
import { colors } from '../theme/colors';

/** The picture of a notification's sender. */
export function NotificationAvatar({ imageUrl }: { imageUrl: string }) {
  if (imageUrl === '') return null;
  return <OmbrelAvatar image={imageUrl} size={40} backgroundColor={colors.lightBlue[100]} />;
}

/** For a notification without a sender, such as a warning. */
export function NotificationInfoIcon() {
  return (
    <View style={styles.info}>
      <OmbrelImageAsset name="assets/images/info.webp" width={16} color="#F1013F" />
    </View>
  );
}

/** The post or picture that the notification is about. */
export function NotificationThumbnail({ imageUrl }: { imageUrl: string }) {
  return (
    <OmbrelImageView source={imageForUrl(imageUrl, { width: 32, height: 32 })} style={{ borderRadius: 8 }} />
  );
}

const styles = StyleSheet.create({
  info: {
    width: 40,
    height: 40,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#F1013F1A',
  },
});
