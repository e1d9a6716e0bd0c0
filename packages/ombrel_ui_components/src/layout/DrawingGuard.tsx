import { Component, type ReactNode } from 'react';

interface Props {
  onFail: (error: unknown) => void;
  children: ReactNode;
}

/** Around whatever lies over the pages: when it can't be drawn it is left out, and the rest of the app runs on. */
export class DrawingGuard extends Component<Props, { hasFailed: boolean }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError = () => ({ hasFailed: true });

  override componentDidCatch(error: unknown) {
    this.props.onFail(error);
  }

  override render() {
    return !this.state.hasFailed && this.props.children;
  }
}
