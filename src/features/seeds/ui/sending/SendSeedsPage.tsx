import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { OmbrelImageOrEmojiAvatar } from 'ombrel_ui_components/src/avatars/OmbrelImageOrEmojiAvatar';
import { OmbrelButton } from 'ombrel_ui_components/src/buttons/OmbrelButton';
import { OmbrelTextField } from 'ombrel_ui_components/src/inputs/OmbrelTextField';
import { FormFields } from 'ombrel_ui_components/src/layout/FormFields';
import { FormScrollView } from 'ombrel_ui_components/src/layout/FormScrollView';
import { readingColumn } from 'ombrel_ui_components/src/layout/readingColumn';
import { FieldError } from 'ombrel_ui_components/src/notices/FieldError';
import { circleAvatarProps } from 'ombrel_ui_components/src/posts/postShapes';
import { OmbrelListTile } from 'ombrel_ui_components/src/rows/OmbrelListTile';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { useClosePage } from '../../../../core/navigation/navigation';
import { usePresenter } from '../../../../core/state/usePresenter';
import { useStore } from '../../../../core/state/useStore';
import { locate } from '../../../../dependency_injection/locator';
import { useStrings } from '../../../../localization/strings';
import { isGiftMade } from '../../domain/giveSeeds';
import { getCurrentHolding, MySeeds } from '../../domain/MySeeds';
import type { SeedHolding } from '../../domain/seedHolding';
import { SellSeedsFrame } from './SellSeedsFrame';
import { validateGift, SendSeedsPresenter } from './SendSeedsPresenter';

/** The second step of giving seeds away: the recipient and the amount. */
export default function SendSeedsPage({ holding: chosenHolding }: { holding: SeedHolding }) {
  const endFlow = useClosePage<true>();
  const [{ changes, isSaving }, presenter] = usePresenter(SendSeedsPresenter, chosenHolding, endFlow);
  const holding = getCurrentHolding(useStore(locate(MySeeds).state), chosenHolding);
  const { circle, amountAvailable } = holding;
  const texts = useStrings();
  const { amount = '', recipient } = changes;
  const { seeds, isTooMuch, canSend } = validateGift(changes, holding);
  // After the gift, the form is still visible for a moment: don't show that there are too few seeds left for it.
  const isGiven = seeds <= chosenHolding.amountAvailable && isGiftMade(holding, seeds, recipient?.id);
  return (
    <SellSeedsFrame step={2} onClose={() => endFlow(true)}>
      <FormScrollView style={styles.scrollView} contentContainerStyle={styles.form}>
        <OmbrelListTile
          title={circle.name}
          subtitle={texts.seedsInCircle(String(amountAvailable))}
          subtitleStyle={styles.availableSeeds}
          subtitleMaxLines={2}
          leading={
            <OmbrelImageOrEmojiAvatar
              {...circleAvatarProps(circle)}
              size={48}
              backgroundColor={colors.grey[200]}
            />
          }
          style={styles.circle}
        />
        <FormFields isSaving={isSaving} style={styles.fields}>
          <LabeledField label={texts.sendSeedsTo}>
            <OmbrelTextField
              readOnly
              name={texts.sendSeedsTo}
              hint={texts.selectUser}
              value={recipient?.username ?? ''}
              fillColor={colors.blueGrey[200]}
              onTap={() => void presenter.chooseRecipient()}
            />
          </LabeledField>
          <LabeledField label={texts.amountLabel}>
            <OmbrelTextField
              name={texts.amountLabel}
              hint={texts.howManySeeds}
              keyboardKind="number"
              value={amount}
              fillColor={colors.blueGrey[200]}
              onChanged={presenter.setAmount}
            />
            <FieldError text={isTooMuch && !isGiven ? texts.insufficientSeeds : ''} />
          </LabeledField>
        </FormFields>
      </FormScrollView>
      <SendSeedsBar
        isSending={isSaving}
        onSend={canSend ? () => void presenter.sendWithConfirmation() : undefined}
      />
    </SellSeedsFrame>
  );
}

const LabeledField = ({ label, children }: { label: string; children: ReactNode }) => (
  <View style={styles.labeledField}>
    <OmbrelText variant="regular16" color={colors.grey[900]}>
      {label}
    </OmbrelText>
    {children}
  </View>
);

function SendSeedsBar({ isSending, onSend }: { isSending: boolean; onSend?: () => void }) {
  const { sendOfferButton } = useStrings();
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.bar, { paddingBottom: bottom + 16 }]}>
      <View style={readingColumn}>
        <OmbrelButton
          title={sendOfferButton}
          leadingIcon="assets/images/send.webp"
          contentColor={colors.grey[100]}
          wide
          busy={isSending}
          onTap={onSend}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  scrollView: { flex: 1 },
  form: { ...readingColumn, padding: 24, gap: 24 },
  fields: { gap: 24 },
  circle: { paddingHorizontal: 0 },
  availableSeeds: { fontSize: 14, lineHeight: 18, color: colors.grey[600] },
  labeledField: { gap: 4 },
  bar: {
    paddingHorizontal: 20,
    paddingTop: 16,
    borderTopLeftRadius: 32,
    borderTopRightRadius: 32,
    backgroundColor: colors.grey[100],
    boxShadow: '0px -1px 0px 0px #EEEEEE',
  },
});
