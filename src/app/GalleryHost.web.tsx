import { lazy, type ReactNode, Suspense, useEffect, useState } from 'react';
import type { PanelAction } from '@/platform/PhoneShell';

const WidgetGallery = lazy(async () => ({
  default: (await import('@/widgets/gallery/WidgetGallery')).WidgetGallery,
}));

let openGallery: (() => void) | undefined;

/** The gallery's only door is the phone panel, which only a development build has. */
export const galleryActions: PanelAction[] = [{ label: 'Widget gallery', onPress: () => openGallery?.() }];

export function GalleryHost(): ReactNode {
  const [isOpen, setOpen] = useState(false);
  useEffect(() => {
    openGallery = () => setOpen(true);
  }, []);
  return <Suspense>{isOpen && <WidgetGallery onClose={() => setOpen(false)} />}</Suspense>;
}
