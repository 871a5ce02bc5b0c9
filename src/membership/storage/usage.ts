import { DateUtils } from '@/services/dates/DateUtils';

const GB = 2 ** 30;

export function usageOf(usedBytes: number, allowedGb: number) {
  const allowed = allowedGb * GB;
  return {
    text: `${DateUtils.convertSizeInBytes(usedBytes)} out of ${allowedGb} GB`,
    isOverLimit: usedBytes > allowed,
    percent: usedBytes > 0 ? Math.min(usedBytes / allowed, 1) * 100 : 0,
  };
}
