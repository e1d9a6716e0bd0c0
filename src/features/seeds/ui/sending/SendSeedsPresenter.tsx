import { isAnswerLost } from '../../../../core/graphql/GraphQLFailure';
import { newRequestId } from '../../../../core/graphql/newRequestId';
import { openSheet } from '../../../../core/overlays/overlays';
import { tellBySheet } from '../../../../core/overlays/tellFailure';
import type { Id } from '../../../../core/paging';
import type { Person } from '../../../../core/session/person';
import { FormPresenter } from '../../../../core/state/FormPresenter';
import { locate } from '../../../../dependency_injection/locator';
import { holdingNow, MySeeds } from '../../domain/MySeeds';
import type { SeedHolding } from '../../domain/seedHolding';
import { transferSeeds } from '../../domain/transferSeeds';
import { SendSeedsConfirmation } from './SendSeedsConfirmation';
import { UserPickerSheet } from './UserPickerSheet';

interface Gift {
  readonly recipient?: Person;
  /** As it was typed. */
  readonly amount?: string;
  /** Under which they were sent when nobody knows whether they arrived. */
  readonly requestId?: Id;
  /** What was held then. */
  readonly heldBefore?: number;
}

/** What isn't the same gift any more is sent anew. */
const newGift = { requestId: undefined, heldBefore: undefined };

const parseIntOrZero = (text = '') => (/^\d+$/.test(text) ? Number(text) : 0);

/** Whether it can be given out of these seeds. */
export function judgeGift({ amount, recipient }: Gift, { amountAvailable }: SeedHolding) {
  const seeds = parseIntOrZero(amount);
  const isTooMuch = seeds > amountAvailable;
  return { seeds, isTooMuch, canSend: seeds >= 1 && !isTooMuch && recipient !== undefined };
}

/**
 * To whom seeds go, and how many. It is still there after a reload, but gone once one leaves, unless nobody knows yet
 * whether they have gone: another try must not give them twice.
 */
export class SendSeedsPresenter extends FormPresenter<Gift> {
  readonly #chosen: SeedHolding;
  readonly #endFlow: (answer: true) => void;

  constructor(holding: SeedHolding, endFlow: (answer: true) => void) {
    super(`seeds of ${holding.circle.id}`);
    this.#chosen = holding;
    this.#endFlow = endFlow;
  }

  get #holding() {
    return holdingNow(locate(MySeeds).state.value, this.#chosen);
  }

  override start() {
    super.start();
    const { requestId, heldBefore = 0, amount } = this.viewModel.changes;
    // They have gone after all.
    if (requestId && this.#holding.amountTotal === heldBefore - parseIntOrZero(amount))
      this.change({ recipient: undefined, amount: undefined, ...newGift });
  }

  override close() {
    if (!this.viewModel.changes.requestId) this.forget();
    super.close();
  }

  /** Only phones have a keyboard without letters. */
  readonly setAmount = (typed: string) => this.change({ amount: typed.replace(/[^\d.,]/g, ''), ...newGift });

  readonly chooseRecipient = async () => {
    const recipient = await openSheet<Person>((close) => <UserPickerSheet onClose={close} />);
    // The same one again is still the same gift.
    if (recipient && recipient.id !== this.viewModel.changes.recipient?.id)
      this.change({ recipient, ...newGift });
  };

  readonly sendWithConfirmation = async () => {
    const { changes } = this.viewModel;
    const { recipient } = changes;
    const { seeds, canSend } = judgeGift(changes, this.#holding);
    if (!recipient || !canSend) return;
    await openSheet<void>((close) => (
      <SendSeedsConfirmation
        circleName={this.#holding.circle.name}
        recipient={recipient}
        amount={seeds}
        onCancel={() => close()}
        onConfirm={async () => {
          if (await this.#send(recipient.id, seeds)) close();
        }}
      />
    ));
  };

  async #send(recipientId: Id, seeds: number): Promise<boolean> {
    const { requestId = newRequestId(), heldBefore } = this.viewModel.changes;
    const begin = (held: number) => this.note({ heldBefore: held });
    this.note({ requestId });
    const answer = await this.saveOnce(() =>
      tellBySheet(transferSeeds(this.#holding, seeds, recipientId, { requestId, heldBefore }, begin)),
    );
    if (!answer) return false;
    if ('value' in answer) {
      this.#endFlow(true);
      return true;
    }
    // What was refused is a new gift the next time.
    if (!isAnswerLost(answer.failure)) {
      this.note(newGift);
      if (this.isClosed) this.forget();
    }
    return false;
  }
}
