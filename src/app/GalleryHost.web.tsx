import { lazy, type ReactNode, Suspense, useEffect, useState } from 'react';
import type { PanelAction } from '@/platform/PhoneShell';

const WidgetGallery = lazy(async () => ({
  default: (await import('@/widgets/gallery/WidgetGallery')).WidgetGallery,
}));

let openGallery: (() => void) | undefined;

const student = (deed: 'ring' | 'answer' | 'reject') => () =>
  void import('./pretendStudent').then((m) => m.actAsStudent(deed));

/** Their only door is the phone panel, which only a development build has. */
export const panelActions: PanelAction[] = [
  { label: 'Widget gallery', onPress: () => openGallery?.() },
  { label: 'A student rings', onPress: student('ring') },
  { label: 'The student answers', onPress: student('answer') },
  { label: 'The student hangs up', onPress: student('reject') },
];

export function GalleryHost(): ReactNode {
  const [isOpen, setOpen] = useState(false);
  useEffect(() => {
    openGallery = () => setOpen(true);
  }, []);
  return <Suspense>{isOpen && <WidgetGallery onClose={() => setOpen(false)} />}</Suspense>;
}
