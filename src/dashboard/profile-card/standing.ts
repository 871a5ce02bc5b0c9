import type { PictureName } from '@/theme';
import type { RankingReply } from './api';

const MEDALS: PictureName[] = ['rank_1', 'rank_2', 'rank_3'];

/** The rank as text, "-" where there is none, and a medal for the first three places. */
export function rankOf({ showRank, rank }: RankingReply): { text: string; medal?: PictureName } {
  const place = showRank ? (rank ?? 0) : 0;
  return place >= 1 ? { text: String(place), medal: MEDALS[place - 1] } : { text: '-' };
}

/** The rating with one decimal, unless there is none to show, and the page that a tap on it opens. */
export function ratingOf({ showRank, reviews }: RankingReply): { text?: string; path: string } {
  if (!showRank || reviews === undefined) return { path: '/invitation/newInvitation' };
  return {
    text: reviews > 0 ? reviews.toFixed(1) : undefined,
    path: '/providerRecommendation/branchReviewCount',
  };
}
