/** Keeps a failure while its children are drawn to itself: it draws the fallback, or nothing, in their place. */
import {Component, type ReactNode} from 'react';

type ErrorBoundaryProps = {
  children: ReactNode;
  fallback?: (tryAgain: () => void) => ReactNode;
  onFail?: () => void;
};

export class ErrorBoundary extends Component<ErrorBoundaryProps, {hasFailed: boolean}> {
  override state = {hasFailed: false};

  static getDerivedStateFromError() {
    return {hasFailed: true};
  }

  // React has reported the failure itself by now.
  override componentDidCatch() {
    this.props.onFail?.();
  }

  override render() {
    if (!this.state.hasFailed) return this.props.children;
    return this.props.fallback?.(() => this.setState({hasFailed: false}));
  }
}
