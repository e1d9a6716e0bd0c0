import { untilOnline } from '../connectivity/backOnline';
import { ObservableStore } from './ObservableStore';

/**
 * Decides for one page: holds its immutable view model and publishes a new one with each change. It knows nothing of
 * React; `usePresenter` joins the two.
 */
export abstract class Presenter<ViewModel extends object> {
  readonly #state: ObservableStore<ViewModel>;
  readonly #endings: (() => void)[] = [];
  #closed = false;

  constructor(first: ViewModel) {
    this.#state = new ObservableStore(first);
  }

  get viewModel(): ViewModel {
    return this.#state.value;
  }

  readonly subscribe = (listener: (viewModel: ViewModel) => void) => this.#state.subscribe(listener);

  /**
   * Runs once the page is on the screen: the place for the first load, and for following stores. What is only drawn ahead
   * of time may be dropped again, and nobody closes it.
   */
  start() {}

  /** For what a late answer must not do any more, such as opening a page. */
  protected get isClosed(): boolean {
    return this.#closed;
  }

  /**
   * For what nobody wants any more once they have left: without a network nothing goes out, and would hours later. Waits for
   * one, and answers whether the page is still there.
   */
  protected async isWantedOnline(): Promise<boolean> {
    await untilOnline();
    return !this.#closed;
  }

  /** A request that ends after its page was closed changes nothing. */
  protected emitIfNotClosed(changes: Partial<ViewModel>) {
    if (!this.#closed) this.#state.change(changes);
  }

  /** Follows a store or a timer as long as the page lives. */
  protected untilClosed(end: () => void) {
    if (this.#closed) end();
    else this.#endings.push(end);
  }

  close() {
    this.#closed = true;
    for (const end of this.#endings.splice(0)) end();
  }
}
