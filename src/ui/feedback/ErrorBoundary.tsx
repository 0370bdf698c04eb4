import {Component, type ReactNode} from 'react';

type ErrorBoundaryProps = {
  children: ReactNode;
  fallback?: (tryAgain: () => void) => ReactNode;
  onFail?: () => void;
};

/** Renders `fallback`, or nothing, if its children throw an error while rendering. */
export class ErrorBoundary extends Component<ErrorBoundaryProps, {hasFailed: boolean}> {
  override state = {hasFailed: false};

  static getDerivedStateFromError() {
    return {hasFailed: true};
  }

  // React has already logged the error.
  override componentDidCatch() {
    this.props.onFail?.();
  }

  override render() {
    if (!this.state.hasFailed) return this.props.children;
    return this.props.fallback?.(() => this.setState({hasFailed: false}));
  }
}
