import type { ReactNode } from 'react';
import { AppModal, TopBar } from '@/widgets';

type Props = { label: string; onClose: () => void; children: ReactNode };

export function CoveringPage({ label, onClose, children }: Props) {
  return (
    <AppModal visible placement="full" scrolls={false} label={label} onClose={onClose}>
      <TopBar isFlat onClose={onClose} />
      {children}
    </AppModal>
  );
}
