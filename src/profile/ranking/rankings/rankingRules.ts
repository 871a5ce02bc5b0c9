import { secondsUntil } from '@/services/dates/accountClock';
import type { RankerDocument, StandOutDetails } from '../api';

export function isRankingShown({ positionAndRanks, showRank }: StandOutDetails) {
  return (
    showRank !== false && positionAndRanks?.showRankBlock === true && !positionAndRanks.hideTheRankingBlock
  );
}

/** The list is in rank order. Where it lacks the provider's own row, its rows follow that rank. */
export function nearbyRanks(nearby: RankerDocument[], ownId: string, position: number) {
  const ownPlace = nearby.findIndex(({ memberId }) => memberId === ownId);
  return nearby.map((ranker, place) => ({ ranker, rank: position + place - ownPlace }));
}

export const compactRank = (rank: number) => (rank > 999 ? `${(rank / 1000).toFixed(1)}k` : String(rank));

/** "" for a time that cannot be read. */
export function formatLastLogin(time: string | number | undefined) {
  const seconds = secondsUntil(time);
  if (seconds === undefined) return '';
  const minutes = Math.floor(Math.abs(seconds) / 60);
  const hours = Math.floor(minutes / 60);
  const days = Math.floor(hours / 24);
  if (minutes < 1) return 'Now';
  if (hours < 1) return `${minutes} minutes ago`;
  if (days < 1) return `${hours} hours ago`;
  return days === 1 ? 'Yesterday' : `${days} days ago`;
}

/** Beside a tier's badge, "Verified" stands only in the place of a rival's missing certificate. */
export function showsVerified(ranker: RankerDocument, isOwn: boolean) {
  const hasTier = ranker.partnershipTier === 'SUPER_TUTOR' || ranker.partnershipTier === 'ASSURED';
  return ranker.verifiedBadgeEnabled === 1 && (!hasTier || (ranker.certifiedTutor === false && !isOwn));
}
