import {Component, type ErrorInfo, type ReactNode} from 'react';
import {BugTracker} from '@/backend/errors/bugTracker';

/** The last resort: a screen that can't be drawn leaves the app empty until its next start. */
export class ErrorBoundary extends Component<{children?: ReactNode}, {hasError: boolean}> {
  override state = {hasError: false};

  static getDerivedStateFromError() {
    return {hasError: true};
  }

  override componentDidCatch(error: Error, details: ErrorInfo) {
    console.log('Error caught:', error, details);
    BugTracker.notify(error);
    BugTracker.notify(details);
  }

  override render() {
    return this.state.hasError ? null : this.props.children;
  }
}
