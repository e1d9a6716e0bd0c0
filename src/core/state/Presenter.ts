import { waitUntilOnline } from '../connectivity/backOnline';
import { ObservableStore } from './ObservableStore';

/**
 * Base class for the logic of a page. Holds an immutable view model and publishes a new one with each change. Doesn't
 * depend on React: `usePresenter` connects the two.
 */
export abstract class Presenter<ViewModel extends object> {
  readonly #state: ObservableStore<ViewModel>;
  readonly #closeListeners: (() => void)[] = [];
  #closed = false;

  constructor(initialViewModel: ViewModel) {
    this.#state = new ObservableStore(initialViewModel);
  }

  get viewModel(): ViewModel {
    return this.#state.value;
  }

  readonly subscribe = (listener: (viewModel: ViewModel) => void) => this.#state.subscribe(listener);

  /**
   * Called when the page is mounted. Load data and subscribe to stores here, not in the constructor: React may discard
   * a page that it rendered ahead of time, without calling `close`.
   */
  start() {}

  /**
   * Check this before acting on a late response, for example before opening a page. `emitIfNotClosed` checks it by
   * itself.
   */
  protected get isClosed(): boolean {
    return this.#closed;
  }

  /**
   * Waits until the device is online. Returns false if the page was closed meanwhile, so that a request isn't sent
   * hours later.
   */
  protected async waitUntilOnline(): Promise<boolean> {
    await waitUntilOnline();
    return !this.#closed;
  }

  /** Changes the view model, unless the page is closed: a response may arrive late. */
  protected emitIfNotClosed(changes: Partial<ViewModel>) {
    if (!this.#closed) this.emit(changes);
  }

  /** Like `emitIfNotClosed`, but also after the page is closed, for a save that still needs the changes. */
  protected emit(changes: Partial<ViewModel>) {
    this.#state.change(changes);
  }

  /** Calls `listener` when the page closes, for example to unsubscribe. */
  protected onClose(listener: () => void) {
    if (this.#closed) listener();
    else this.#closeListeners.push(listener);
  }

  close() {
    this.#closed = true;
    for (const listener of this.#closeListeners.splice(0)) listener();
  }
}
