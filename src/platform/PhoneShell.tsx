import type { ReactNode } from 'react';

export type PanelAction = { label: string; onPress: () => void };

export type PhoneShellProps = {
  /** Development builds only: the panel beside the frame, and `window.phone`. */
  showPanel: boolean;
  panelActions?: PanelAction[];
  children: ReactNode;
};

/** A real phone needs no pretending. */
export function PhoneShell({ children }: PhoneShellProps): ReactNode {
  return children;
}
