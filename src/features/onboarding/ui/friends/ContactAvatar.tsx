import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { imageForUrl } from 'ombrel_ui_components/src/images/imageSource';
import { OmbrelImageView } from 'ombrel_ui_components/src/images/OmbrelImageView';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { contactInitials } from '../../domain/contactInitials';
import type { InvitableContact } from './InviteFriendsPresenter';

type Props = {
  contact: InvitableContact;
  style: StyleProp<ViewStyle>;
  initialsStyle?: StyleProp<TextStyle>;
};

/** A contact's initials, covered by their photo if the address book has one. */
export const ContactAvatar = ({ contact: { name, photo }, style, initialsStyle }: Props) => (
  <View style={[styles.face, style]}>
    <OmbrelText variant="semiBold18" style={initialsStyle}>
      {contactInitials(name)}
    </OmbrelText>
    {photo !== '' && <OmbrelImageView source={imageForUrl(photo)} style={StyleSheet.absoluteFill} />}
  </View>
);

const styles = StyleSheet.create({
  face: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
});
