import { useState } from 'react';
import { extraOnDemand } from '@/widgets/status/onDemand';
import type { BannerName } from './bannerRules';

const Strips = extraOnDemand(() => import('./BannerStrips').then((m) => m.BannerStrips));

/** One cross closes all of a list's banners, for as long as the list lives. */
export function Banners({ names }: { names: BannerName[] }) {
  const [isClosed, setClosed] = useState(false);
  return isClosed || names.length === 0 ? null : <Strips names={names} onClose={() => setClosed(true)} />;
}
