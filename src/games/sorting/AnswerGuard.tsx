import {Component, type ReactNode} from 'react';

/** Words that can't be drawn cost their step, not the whole lesson. */
export class AnswerGuard extends Component<
  {onError: () => void; children: ReactNode},
  {hasFailed: boolean}
> {
  override state = {hasFailed: false};

  static getDerivedStateFromError() {
    return {hasFailed: true};
  }

  override componentDidCatch() {
    this.props.onError();
  }

  override render() {
    return this.state.hasFailed ? null : this.props.children;
  }
}
