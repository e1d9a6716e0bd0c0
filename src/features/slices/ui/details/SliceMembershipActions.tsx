import { StyleSheet, View } from 'react-native';
import { OmbrelButton } from 'ombrel_ui_components/src/buttons/OmbrelButton';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { useStrings } from '../../../../localization/strings';
import type { Slice } from '../../domain/slice';
import type { SliceDetailsPresenter } from './SliceDetailsPresenter';

interface Props {
  slice: Slice;
  canManageRequests: boolean;
  requestsCount: number;
  presenter: SliceDetailsPresenter;
}

/** Buttons to join a slice, review join requests and open the chat, depending on the user's membership. */
export function SliceMembershipActions({ slice, canManageRequests, requestsCount, presenter }: Props) {
  const { pending, joinedLabel, join, pendingRequest, sliceChat } = useStrings();
  const { iJoined, iRequestedToJoin } = slice;
  return (
    <View style={styles.row}>
      <View style={styles.button}>
        {iJoined && canManageRequests ? (
          <OmbrelButton
            {...filledButtonProps}
            title={`(${requestsCount}) ${pending}`}
            onTap={presenter.openRequests}
          />
        ) : iJoined || iRequestedToJoin ? (
          <OmbrelButton {...outlinedButtonProps} title={iJoined ? joinedLabel : pendingRequest} />
        ) : (
          <OmbrelButton
            {...filledButtonProps}
            leadingIcon={starIcon}
            title={join}
            onTap={() => void presenter.join()}
          />
        )}
      </View>
      {iJoined && (
        <View style={styles.button}>
          <OmbrelButton
            {...filledButtonProps}
            backgroundColor={colors.purple[500]}
            leadingIcon="assets/images/chat.webp"
            title={sliceChat}
            onTap={presenter.openChat}
          />
        </View>
      )}
    </View>
  );
}

const starIcon = 'assets/images/star.webp';
const padding = { left: 12, top: 16, right: 12, bottom: 16 };
const filledButtonProps = {
  wide: true,
  padding,
  backgroundColor: colors.red[500],
  contentColor: colors.grey[100],
};
const outlinedButtonProps = {
  wide: true,
  style: 'outlined',
  leadingIcon: starIcon,
  contentColor: colors.red[500],
  borderWidth: 2,
} as const;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8, paddingHorizontal: 16, paddingVertical: 12 },
  button: { flex: 1 },
});
