import { lazy, type ReactNode, Suspense, useEffect, useState } from 'react';
import type { PanelAction } from '@/platform/PhoneShell';
import type { Deed } from './pretendStudent';

const WidgetGallery = lazy(async () => ({
  default: (await import('@/widgets/gallery/WidgetGallery')).WidgetGallery,
}));

let openGallery: (() => void) | undefined;

const student = (deed: Deed) => () => void import('./pretendStudent').then((m) => m.actAsStudent(deed));

/** Their only door is the phone panel, which only a development build has. */
export const panelActions: PanelAction[] = [
  { label: 'Widget gallery', onPress: () => openGallery?.() },
  { label: 'A student writes', onPress: student('write') },
  { label: 'A student books', onPress: student('book') },
  { label: 'A student rings', onPress: student('ring') },
  { label: 'The student answers', onPress: student('answer') },
  { label: 'The student hangs up', onPress: student('reject') },
];

export function connectPanel() {
  const receiving = import('./pretendStudent').then(
    (m) => m.receivePushes(),
    () => undefined,
  );
  return () => void receiving.then((stop) => stop?.());
}

export function GalleryHost(): ReactNode {
  const [isOpen, setOpen] = useState(false);
  useEffect(() => {
    openGallery = () => setOpen(true);
  }, []);
  return <Suspense>{isOpen && <WidgetGallery onClose={() => setOpen(false)} />}</Suspense>;
}
