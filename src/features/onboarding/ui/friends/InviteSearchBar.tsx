import { StyleSheet, View } from 'react-native';
import { OmbrelImageAsset } from 'ombrel_ui_components/src/assets/OmbrelImageAsset';
import { OmbrelImageButton } from 'ombrel_ui_components/src/buttons/OmbrelImageButton';
import { OmbrelTextInput } from 'ombrel_ui_components/src/inputs/OmbrelTextInput';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { useStrings } from '../../../../localization/strings';

type Props = {
  search: string;
  invitedCount: number;
  onSearch: (text: string) => void;
  onFocus: () => void;
  onBlur: () => void;
};

/** Searches for friends, and counts the invited ones. */
export function InviteSearchBar({ search, invitedCount, onSearch, onFocus, onBlur }: Props) {
  const { inviteFriendsCount, clearLabel } = useStrings();
  return (
    <View style={styles.pill}>
      <OmbrelImageAsset name="assets/images/search_rounded.webp" width={20} color="#FFFFFF" />
      <OmbrelTextInput
        label={inviteFriendsCount(2)}
        hint={inviteFriendsCount(2)}
        hintColor="#E6E6E6"
        value={search}
        onChangeText={onSearch}
        onFocus={onFocus}
        onBlur={onBlur}
        autoCorrect={false}
        returnKeyType="search"
        style={styles.input}
      />
      {search !== '' && (
        <OmbrelImageButton
          label={clearLabel}
          asset="assets/images/close_rounded_filled.webp"
          iconColor="#FFFFFF"
          onTap={() => onSearch('')}
        />
      )}
      <View style={[styles.ring, invitedCount > 0 && styles.half]}>
        <OmbrelText
          variant="semiBold12"
          color={colors.grey[100]}
          style={invitedCount > 0 && styles.upright}
        >{`${invitedCount}/2`}</OmbrelText>
      </View>
    </View>
  );
}

const ringColor = '#000C8C';

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 28,
    paddingVertical: 8,
    borderRadius: 70,
    backgroundColor: '#0038FF',
  },
  input: { flex: 1, minWidth: 0, paddingVertical: 12, color: '#FFFFFF' },
  ring: {
    width: 45,
    height: 45,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 6,
    borderRadius: 23,
    borderColor: ringColor,
  },
  // Two of the four borders, rotated by 45 degrees, color half of the ring.
  half: {
    borderTopColor: '#FFEA00',
    borderRightColor: '#FFEA00',
    transform: [{ rotate: '45deg' }],
  },
  upright: { transform: [{ rotate: '-45deg' }] },
});
