import { ScrollView, StyleSheet, View } from 'react-native';
import { OmbrelImageAsset } from 'ombrel_ui_components/src/assets/OmbrelImageAsset';
import { OmbrelPressable } from 'ombrel_ui_components/src/buttons/OmbrelPressable';
import { centeredText } from 'ombrel_ui_components/src/text/centeredText';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { useStrings } from '../../../../localization/strings';
import { ContactAvatar } from './ContactAvatar';
import type { InvitableContact } from './InviteFriendsPresenter';

const minSlotCount = 2;

type Props = { invited: readonly InvitableContact[]; onShare: () => void };

/** The invited friends. A tap on a free slot shares the invitation through another app. */
export function InvitedFriendsStrip({ invited, onShare }: Props) {
  const { noFriendInvitedYet } = useStrings();
  const freeSlots = Array.from({ length: Math.max(0, minSlotCount - invited.length) }, (_, index) => index);
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={styles.strip}
      contentContainerStyle={styles.slots}
    >
      {invited.map((contact) => (
        <View key={contact.id} style={styles.slot}>
          <ContactAvatar
            contact={contact}
            style={[styles.circle, styles.taken]}
            initialsStyle={styles.initials}
          />
          <Name text={contact.name} />
        </View>
      ))}
      {freeSlots.map((index) => (
        <OmbrelPressable key={index} onTap={onShare} style={styles.slot}>
          <View style={[styles.circle, styles.free]}>
            <OmbrelImageAsset name="assets/images/invite_friend_empty.webp" width={32} />
          </View>
          <Name text={noFriendInvitedYet} />
        </OmbrelPressable>
      ))}
    </ScrollView>
  );
}

const Name = ({ text }: { text: string }) => (
  <OmbrelText variant="regular14" numberOfLines={4} style={styles.name}>
    {text}
  </OmbrelText>
);

const styles = StyleSheet.create({
  strip: { flexGrow: 0, flexShrink: 0 },
  slots: { flexGrow: 1, justifyContent: 'center', gap: 24, paddingHorizontal: 22, paddingVertical: 2 },
  slot: { alignItems: 'center', gap: 8, width: 100 },
  circle: { width: 100, height: 100, borderRadius: 50, alignItems: 'center', justifyContent: 'center' },
  taken: { backgroundColor: colors.blueGrey[400] },
  free: { borderWidth: 4, borderStyle: 'dashed', borderColor: '#12142C' },
  initials: { fontSize: 35, lineHeight: 45.5 },
  name: { ...centeredText, maxWidth: 90 },
});
