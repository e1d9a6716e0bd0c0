import type { ComponentProps } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { OmbrelTextButton } from 'ombrel_ui_components/src/buttons/OmbrelTextButton';
import { isAllowed } from '../../../../core/device/runtimePermission';
import { useStore } from '../../../../core/state/useStore';
import { useStrings } from '../../../../localization/strings';
import { ContactsToInvite } from './ContactsToInvite';

type Props = ComponentProps<typeof ContactsToInvite> & { onClose: () => void };

/** A sheet with the user's contacts below its `children`. The list fills the available height. */
export function ContactsSheet({ onClose, ...contactsProps }: Props) {
  const { access } = useStore(contactsProps.contacts.state);
  const { closeAction } = useStrings();
  const { height } = useWindowDimensions();
  return (
    <View style={[styles.sheet, isAllowed(access) && { height: height * 0.9 }]}>
      <ContactsToInvite {...contactsProps} />
      <OmbrelTextButton title={closeAction} onTap={onClose} />
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: { flexShrink: 1, gap: 8, paddingTop: 20, paddingHorizontal: 24, paddingBottom: 8 },
});
