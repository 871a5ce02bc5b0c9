import type { ReactNode } from 'react';
import type { PanelAction } from '@/platform/PhoneShell';

// The widget gallery is for whoever develops in the browser. These stand in its place on a phone, so
// that it stays out of the phone bundles.

export const panelActions: PanelAction[] = [];

export const connectPanel = () => () => {};

export function GalleryHost(): ReactNode {
  return null;
}
