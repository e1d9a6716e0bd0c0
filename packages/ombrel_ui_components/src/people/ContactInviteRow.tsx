import { OmbrelAvatar } from '../avatars/OmbrelAvatar';
import { OmbrelButton } from '../buttons/OmbrelButton';
import { useUiTexts } from '../OmbrelUiProvider';
import { OmbrelListTile } from '../rows/OmbrelListTile';
import { colors } from '../theme/colors';

export type ContactInvite = {
  id: string;
  name: string;
  phoneNumber: string;
  isInvited: boolean;
  /** Empty if the contact has no picture. */
  photo: string;
};

type Props = {
  contact: ContactInvite;
  onInvite: () => void;
  /** Replaces the button's titles "send" and "sent". */
  buttonLabel?: string;
};

/** One of the phone's contacts, with a button to invite them. */
export function ContactInviteRow({ contact, onInvite, buttonLabel }: Props) {
  const { sendAction, sent } = useUiTexts();
  const { name, phoneNumber, isInvited, photo } = contact;
  return (
    <OmbrelListTile
      title={name}
      subtitle={phoneNumber}
      subtitleStyle={{ fontSize: 14, lineHeight: 16.8, color: colors.grey[600] }}
      style={{ paddingHorizontal: 0 }}
      leading={<OmbrelAvatar image={photo || 'assets/images/contact.webp'} contentFit="cover" size={40} />}
      trailing={
        // A contact without a phone number can't be invited.
        phoneNumber !== '' && (
          <OmbrelButton
            title={buttonLabel ?? (isInvited ? sent : sendAction)}
            style="outlined"
            minWidth={84}
            padding={{ left: 16, top: 10, right: 16, bottom: 10 }}
            backgroundColor={isInvited ? colors.grey[100] : colors.accent}
            contentColor={isInvited ? colors.blueGrey[700] : colors.grey[100]}
            borderColor={isInvited ? colors.blueGrey[400] : colors.accent}
            borderWidth={2}
            onTap={onInvite}
          />
        )
      }
    />
  );
}
