import { StyleSheet, View, type StyleProp, type TextStyle } from 'react-native';
import { OmbrelImageAsset } from '../assets/OmbrelImageAsset';
import { OmbrelText } from '../text/OmbrelText';
import { VerifiedMark } from './VerifiedMark';

type Props = {
  /** Such as "@anna". */
  name: string;
  isVerified?: boolean;
  isModerator?: boolean;
  textStyle?: StyleProp<TextStyle>;
};

export function NameWithBadges({ name, isVerified, isModerator, textStyle }: Props) {
  return (
    <View style={styles.row}>
      <OmbrelText variant="medium16" numberOfLines={2} style={[styles.name, textStyle]}>
        {name}
      </OmbrelText>
      {isModerator && <OmbrelImageAsset name="assets/images/achievement_badge_white.webp" width={16} />}
      {isVerified && <VerifiedMark size={16} />}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', maxWidth: '100%', gap: 4 },
  // Without `minWidth`, browsers don't shrink a long word, which would push the badges out.
  name: { flexShrink: 1, minWidth: 0 },
});
