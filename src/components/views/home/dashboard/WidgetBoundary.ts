import { Component, type ErrorInfo, type PropsWithChildren } from 'react';

import { RemoteLogger } from '@/components/logging/RemoteLogger';

/** A widget that can't draw what its service sent is logged and left out; the rest of home stands. */
export class WidgetBoundary extends Component<PropsWithChildren<{ name: string }>, { hasFailed: boolean }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError = () => ({ hasFailed: true });

  override componentDidCatch(error: unknown, { componentStack }: ErrorInfo) {
    void RemoteLogger.logError({ componentName: this.props.name, error, componentStack });
  }

  override render() {
    return this.state.hasFailed ? null : this.props.children;
  }
}
