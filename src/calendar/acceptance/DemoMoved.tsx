import { NoticeStrip } from '@/widgets';

/** Whoever accepts or rejects a demo means the time that the page has shown. */
export const DemoMoved = () => (
  <NoticeStrip kind="warning">
    The time of this demo has changed. Please check whether the new time suits you.
  </NoticeStrip>
);
