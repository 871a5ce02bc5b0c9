import { Component, type ReactNode } from 'react';
import { recordCrash } from '@/platform/telemetry';
import { Pictures } from '@/theme';
import { Button, EmptyState } from '@/widgets';

/** After a render error: a message and a way home. Drawn anew, the navigator starts at the loading screen. */
export class ErrorBoundary extends Component<{ children: ReactNode }, { hasFailed: boolean }> {
  state = { hasFailed: false };

  static getDerivedStateFromError() {
    return { hasFailed: true };
  }

  componentDidCatch(error: Error) {
    recordCrash(error);
  }

  render() {
    if (!this.state.hasFailed) return this.props.children;
    return (
      <EmptyState
        picture={Pictures.state_error}
        title="Something went wrong"
        text="This screen could not be shown."
      >
        <Button onPress={() => this.setState({ hasFailed: false })}>Go to Home</Button>
      </EmptyState>
    );
  }
}
