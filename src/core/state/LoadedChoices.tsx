import type { ReactNode } from 'react';
import { View } from 'react-native';
import { NotLoadedNotice } from 'ombrel_ui_components/src/notices/NotLoadedNotice';
import { OmbrelLoader } from 'ombrel_ui_components/src/signs/OmbrelLoader';
import type { Result } from '../result';
import { Presenter } from './Presenter';
import { usePresenter } from './usePresenter';

type Load<Choice> = () => Promise<Result<unknown, readonly Choice[]>>;

interface Props<Choice> {
  load: Load<Choice>;
  children: (choices: readonly Choice[]) => ReactNode;
}

/** Loads a list of choices and renders `children` with it. */
export function LoadedChoices<Choice>({ load, children }: Props<Choice>) {
  const [{ choices, hasFailed }, presenter] = usePresenter(ChoicesPresenter<Choice>, load);
  if (hasFailed) return <NotLoadedNotice onRetry={() => void presenter.load()} />;
  if (choices) return children(choices);
  return (
    <View style={{ flexGrow: 1, alignItems: 'center', justifyContent: 'center' }}>
      <OmbrelLoader />
    </View>
  );
}

interface Choices<Choice> {
  readonly choices: readonly Choice[] | undefined;
  readonly hasFailed: boolean;
}

class ChoicesPresenter<Choice> extends Presenter<Choices<Choice>> {
  readonly #fetch: Load<Choice>;

  constructor(fetch: Load<Choice>) {
    super({ choices: undefined, hasFailed: false });
    this.#fetch = fetch;
  }

  override start() {
    void this.load();
  }

  readonly load = async () => {
    this.emitIfNotClosed({ hasFailed: false });
    const result = await this.#fetch();
    this.emitIfNotClosed('value' in result ? { choices: result.value } : { hasFailed: true });
  };
}
