import { PersonAvatar } from 'ombrel_ui_components/src/avatars/PersonAvatar';
import { OmbrelListTile } from 'ombrel_ui_components/src/rows/OmbrelListTile';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { confirmAndRun } from '../../../../core/overlays/askToConfirm';
import { openSheet } from '../../../../core/overlays/overlays';
import type { Id } from '../../../../core/paging';
import { success } from '../../../../core/result';
import type { Person } from '../../../../core/session/person';
import { FormPresenter } from '../../../../core/state/FormPresenter';
import { locate } from '../../../../dependency_injection/locator';
import { strings } from '../../../../localization/strings';
import { getCurrentHolding, MySeeds } from '../../domain/MySeeds';
import type { SeedHolding } from '../../domain/seedHolding';
import { giveSeeds, isGiftMade } from '../../domain/giveSeeds';
import { UserPickerSheet } from './UserPickerSheet';

interface Gift {
  readonly recipient?: Person;
  /** The text in the field, which may not be a valid number. */
  readonly amount?: string;
}

const emptyGift = { recipient: undefined, amount: undefined };

const parseIntOrZero = (text = '') => (/^\d+$/.test(text) ? Number(text) : 0);

/** Checks whether the gift is complete, and the holding has enough seeds for it. */
export function validateGift({ amount, recipient }: Gift, { amountAvailable }: SeedHolding) {
  const seeds = parseIntOrZero(amount);
  const isTooMuch = seeds > amountAvailable;
  return { seeds, isTooMuch, canSend: seeds >= 1 && !isTooMuch && recipient !== undefined };
}

/** The form to give seeds away. Its input survives a reload, but is deleted when the page closes. */
export class SendSeedsPresenter extends FormPresenter<Gift> {
  readonly #chosenHolding: SeedHolding;
  readonly #endFlow: (result: true) => void;

  constructor(holding: SeedHolding, endFlow: (result: true) => void) {
    super(`seeds of ${holding.circle.id}`);
    this.#chosenHolding = holding;
    this.#endFlow = endFlow;
  }

  override start() {
    super.start();
    const { amount, recipient } = this.viewModel.changes;
    // This gift was already made before a reload: clear the form, or it would look unsent.
    if (isGiftMade(this.#chosenHolding, parseIntOrZero(amount), recipient?.id)) this.change(emptyGift);
  }

  override close() {
    this.forget();
    super.close();
  }

  /** Removes letters, because only phones show a numeric keyboard. */
  readonly setAmount = (text: string) => this.change({ amount: text.replace(/[^\d.,]/g, '') });

  readonly chooseRecipient = async () => {
    const recipient = await openSheet<Person>((close) => <UserPickerSheet onClose={close} />);
    if (recipient) this.change({ recipient });
  };

  readonly sendWithConfirmation = async () => {
    const { changes, isSaving } = this.viewModel;
    const { recipient } = changes;
    const { seeds, canSend } = validateGift(
      changes,
      getCurrentHolding(locate(MySeeds).state.value, this.#chosenHolding),
    );
    if (!recipient || !canSend || isSaving) return;
    const { sendSeedsTo, sendSeedsConfirm, yesSend } = strings();
    await confirmAndRun({
      confirmLabel: yesSend,
      title: sendSeedsTo,
      text: sendSeedsConfirm(seeds, this.#chosenHolding.circle.name),
      isHarmless: true,
      act: () => this.#send(recipient.id, seeds),
      details: (
        <OmbrelListTile
          title={recipient.username}
          height={75}
          leading={<PersonAvatar person={recipient} size={40} backgroundColor={colors.lightBlue[100]} />}
          style={noPadding}
        />
      ),
    });
  };

  async #send(recipientId: Id, seeds: number) {
    const result = await this.saveOnce(() => giveSeeds(this.#chosenHolding, seeds, recipientId));
    if (result && 'value' in result) this.#endFlow(true);
    // `saveOnce` returns undefined while an earlier tap is still being sent. That isn't an error.
    return result ?? success(undefined);
  }
}

const noPadding = { paddingHorizontal: 0 };
