import { Component, type ReactNode } from 'react';

interface Props {
  onFail: (error: unknown) => void;
  children: ReactNode;
}

/** Error boundary for overlays. Removes an overlay that fails to render, so that the rest of the app keeps running. */
export class OverlayErrorBoundary extends Component<Props, { hasFailed: boolean }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError = () => ({ hasFailed: true });

  override componentDidCatch(error: unknown) {
    this.props.onFail(error);
  }

  override render() {
    return !this.state.hasFailed && this.props.children;
  }
}
