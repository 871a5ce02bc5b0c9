import type { ReactNode } from 'react';
import { AppModal, IconButton, TopBar } from '@/widgets';

type Props = { label: string; onClose: () => void; children: ReactNode };

export function CoveringPage({ label, onClose, children }: Props) {
  return (
    <AppModal visible placement="full" scrolls={false} label={label} onClose={onClose}>
      <TopBar isFlat right={<IconButton icon="close" label="Close" onPress={onClose} />} />
      {children}
    </AppModal>
  );
}
