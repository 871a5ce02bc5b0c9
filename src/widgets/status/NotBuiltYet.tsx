import type { ReactNode } from 'react';
import { EmptyState } from './EmptyState';

/** Stands for a screen or tab that the app does not have yet, and names it. */
export function NotBuiltYet({ name, children }: { name: string; children?: ReactNode }) {
  return (
    <EmptyState icon="hourglass" title={name} text="This screen is not part of the app yet.">
      {children}
    </EmptyState>
  );
}
