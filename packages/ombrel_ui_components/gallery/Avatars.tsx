'use no memo';

import { ScrollView, StyleSheet, View } from 'react-native';
import { EmojiAvatar } from '../src/avatars/EmojiAvatar';
import { HexagonFrame } from '../src/unused/HexagonFrame';
import { OmbrelAvatar } from '../src/avatars/OmbrelAvatar';
import { OmbrelImageOrEmojiAvatar } from '../src/avatars/OmbrelImageOrEmojiAvatar';
import { OmbrelSquareAvatar } from '../src/avatars/OmbrelSquareAvatar';
import { PersonAvatar } from '../src/avatars/PersonAvatar';
import { RainbowRingAvatar } from '../src/unused/RainbowRingAvatar';
import { imageForUrl } from '../src/images/imageSource';
import { OmbrelImageView } from '../src/images/OmbrelImageView';
import { colors } from '../src/theme/colors';
import { photo } from './photo';
import { Stage } from './Stage';

const nothing = () => {};
const brokenUrl = 'https://pictures.invalid/gone.webp';

export function Avatars() {
  return (
    <ScrollView>
      <Stage title="OmbrelAvatar: a photo, an emoji, an icon, none, one that can’t be loaded">
        <View style={styles.row}>
          <OmbrelAvatar image={photo} size={56} onTap={nothing} label="Anna" />
          <OmbrelAvatar image="🙈" size={56} backgroundColor={colors.grey[200]} />
          <OmbrelAvatar image="assets/images/users.webp" size={56} />
          <OmbrelAvatar image="" size={56} />
          <OmbrelAvatar image={brokenUrl} size={56} />
        </View>
      </Stage>
      <Stage title="Ring, picture as ring, crown, seal, shadow">
        <View style={styles.row}>
          <OmbrelAvatar image="🦉" size={56} ringColor={colors.indigo[500]} />
          <OmbrelAvatar image="👑" size={56} backgroundImage="assets/images/circle_back.webp" />
          <OmbrelAvatar image={photo} size={56} hasCrown />
          <OmbrelAvatar image={photo} size={56} isVerified />
          <OmbrelAvatar image={photo} size={56} hasShadow />
        </View>
      </Stage>
      <Stage title="Circles: picture or emoji, square, framed">
        <View style={styles.row}>
          <OmbrelImageOrEmojiAvatar imageUrl={photo} emoji="🦉" size={48} isVerified />
          <OmbrelImageOrEmojiAvatar imageUrl="" emoji="🦉" size={48} />
          <OmbrelImageOrEmojiAvatar imageUrl="" emoji="" size={48} />
          <OmbrelSquareAvatar imageUrl={photo} emoji="" size={32} isVerified />
          <OmbrelSquareAvatar imageUrl="" emoji="🦉" size={32} />
          <RainbowRingAvatar imageUrl="" emoji="🦉" size={48} />
          <HexagonFrame size={64}>
            <OmbrelImageView source={imageForUrl(photo)} />
          </HexagonFrame>
        </View>
      </Stage>
      <Stage title="PersonAvatar: the same smiley everywhere for a person without a picture">
        <View style={styles.row}>
          {['anna', 'anna', 'ben', 'cleo'].map((id, i) => (
            <PersonAvatar key={i} person={{ id, profileImage: '' }} size={56} />
          ))}
        </View>
      </Stage>
      <Stage title="Smileys for people without a picture">
        <View style={styles.row}>
          {[0, 1, 2, 3, 4, -1].map((index) => (
            <View key={index} style={styles.smiley}>
              <EmojiAvatar index={index} />
            </View>
          ))}
        </View>
      </Stage>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 12 },
  smiley: { width: 40, height: 40 },
});
