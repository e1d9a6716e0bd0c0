import { Component, type ReactNode } from 'react';
import { logError } from '../logging/logger';
import { showFailureSheet } from './overlays';

/** A sheet that can't be drawn says so and closes; the app runs on. */
export class SheetGuard extends Component<
  { onFail: () => void; children: ReactNode },
  { hasFailed: boolean }
> {
  override state = { hasFailed: false };

  static getDerivedStateFromError = () => ({ hasFailed: true });

  override componentDidCatch(error: unknown) {
    logError(error, 'a sheet could not be drawn', { fatal: true });
    this.props.onFail();
    void showFailureSheet();
  }

  override render() {
    return !this.state.hasFailed && this.props.children;
  }
}
