import {
  debugSettings,
  type DebugSettings,
  type EnvironmentSlug,
} from '../../../../core/environment/debugSettings';
import { openPage, openPageClearingStack } from '../../../../core/navigation/navigation';
import { openSheet, showFailureSheet } from '../../../../core/overlays/overlays';
import { showToast } from '../../../../core/overlays/showToast';
import { delay } from '../../../../core/delay';
import { Presenter } from '../../../../core/state/Presenter';
import { restartApp } from '../../../app_shell/domain/restartApp';
import { changeEnvironment } from '../../domain/changeEnvironment';
import type { GraphQLHeader } from '../../domain/graphqlHeader';
import { invalidateToken } from '../../domain/invalidateToken';
import { GraphQLHeaderDialog } from './GraphQLHeaderDialog';

export class DeveloperMenuPresenter extends Presenter<DebugSettings['value']> {
  constructor() {
    super(debugSettings.value);
  }

  readonly changeEnvironment = (slug: EnvironmentSlug) => {
    if ('failure' in changeEnvironment(slug)) void showFailureSheet();
  };

  readonly addHeader = async () => {
    const header = await openSheet<GraphQLHeader>((close) => <GraphQLHeaderDialog onClose={close} />, {
      kind: 'dialog',
    });
    if (!header) return;
    // Header names are case-insensitive.
    const name = header.name.toLowerCase();
    this.#change('extraHeaders', { ...this.viewModel.extraHeaders, [name]: header.value });
  };

  readonly removeHeader = (name: string) => {
    const { [name]: _, ...others } = this.viewModel.extraHeaders;
    this.#change('extraHeaders', others);
  };

  readonly setShortLivedTokens = (isOn: boolean) => this.#change('shortLivedTokens', isOn);

  readonly invalidateToken = async () => {
    if ('failure' in (await invalidateToken())) return;
    void showToast({ text: 'token invalidated successfully' }, delay(4000));
  };

  readonly restartApp = restartApp;
  readonly openLogConsole = () => void openPage('LogConsole');
  readonly openFeatureFlags = () => void openPage('FeatureFlags');
  readonly openFeaturesIndex = () => openPageClearingStack('FeaturesIndex');

  #change<Name extends keyof DebugSettings['value']>(name: Name, value: DebugSettings['value'][Name]) {
    if ('failure' in debugSettings.set(name, value)) void showFailureSheet();
    // Show the stored settings, because the change may have failed.
    this.emitIfNotClosed(debugSettings.value);
  }
}
