import { displayableRefusal } from '../../../../core/graphql/displayableRefusal';
import { confirmAndRun, askToConfirm } from '../../../../core/overlays/askToConfirm';
import { readClipboardOrShowError } from '../../../../core/overlays/readClipboardOrShowError';
import { withFailureSheet } from '../../../../core/overlays/withFailureMessage';
import type { Id } from '../../../../core/paging';
import { Presenter } from '../../../../core/state/Presenter';
import { strings } from '../../../../localization/strings';
import { connectDiscord, getDiscordConfig, disconnectDiscord } from '../../domain/connectDiscord';

interface DiscordViewModel {
  /** A secret: anyone who knows this address can post on the server. So it isn't stored as a draft. */
  readonly webhook: string;
  /** Undefined until loaded. */
  readonly isConnected?: boolean;
}

export class DiscordPresenter extends Presenter<DiscordViewModel> {
  readonly #circleId: Id;

  constructor(circleId: Id) {
    super({ webhook: '' });
    this.#circleId = circleId;
  }

  override start() {
    void withFailureSheet(getDiscordConfig(this.#circleId)).then((result) => {
      // Ignore the response if the user has connected or revoked the webhook meanwhile.
      if ('value' in result && this.viewModel.isConnected === undefined)
        this.emitIfNotClosed({ isConnected: result.value });
    });
  }

  readonly setWebhook = (webhook: string) => this.emitIfNotClosed({ webhook });

  readonly paste = async () => {
    const copiedText = await readClipboardOrShowError();
    if (copiedText !== undefined) this.setWebhook(copiedText);
  };

  readonly connect = async () => {
    if (!(await this.waitUntilOnline())) return;
    const result = await withFailureSheet(connectDiscord(this.#circleId, this.viewModel.webhook), (failure) =>
      displayableRefusal(failure, 'InvalidArgument', strings().noDiscordWebhook),
    );
    if ('value' in result) this.emitIfNotClosed({ isConnected: true });
  };

  readonly askToLeave = () => {
    const { yesDiscard, linkDiscord, webhookNotConnected } = strings();
    return askToConfirm({ confirmLabel: yesDiscard, title: linkDiscord, text: webhookNotConnected });
  };

  readonly revoke = async () => {
    const { yesRevoke, revokeDiscordIntegrationConfirm, revokeIntegration } = strings();
    const revoke = () => disconnectDiscord(this.#circleId);
    if (
      await confirmAndRun({
        confirmLabel: yesRevoke,
        title: revokeIntegration,
        text: revokeDiscordIntegrationConfirm,
        act: revoke,
      })
    )
      this.emitIfNotClosed({ webhook: '', isConnected: false });
  };
}
