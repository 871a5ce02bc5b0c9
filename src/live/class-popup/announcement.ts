import { Watched } from '@/platform/common/signal';
import { knowAccountZone } from '@/services/account/api';
import { type CancelTimer, clock } from '@/services/clock';
import { accountDate, instantAt } from '@/services/dates/accountClock';
import { parseClassSpan, parseClassTime } from '@/services/dates/classTimes';
import { clockText } from '@/services/dates/DateUtils';
import { inBackground } from '@/services/log';
import { openFromOutside } from '@/services/navigation/openFromOutside';
import type { Id } from '@/services/navigation/routes';
import { newsCount } from '@/services/news';
import { onSessionChange } from '@/services/session/sessionNumber';
import { loadTodaysClasses, type UpcomingLiveClass } from '@/services/video-class/api';

export type TimedClass = UpcomingLiveClass & { startsAt: number; endsAt: number };

const NOTICE = 5 * 60_000;
const RETRY = 60_000;
const USUAL_MINUTES = 60;
const LOOKING = 'Looking for a live class';
/** In minutes after midnight. A phone whose clock is a little ahead would still be told of the day before. */
const NEXT_DAY = 24 * 60 + 1;

/** No news is missing before home has asked. */
const UNASKED = { answers: Number.POSITIVE_INFINITY };

/** The class that the bar announces, if any. */
class Announcement extends Watched<{ shown?: TimedClass; answers: number }> {
  private checks = 0;
  private cancelNextCheck: CancelTimer | undefined;
  private hidden: Id | undefined;
  /** Today's classes as they were when the zone was last asked for. */
  private classesThen = '';

  /**
   * Announces also what was closed before. After a press on a class's notification, one that is not near yet opens
   * at once.
   */
  check(fromPush = false) {
    this.hidden = undefined;
    return this.look(fromPush);
  }

  /** A class that was just scheduled or moved has no timer yet. News of others brings no closed one back. */
  catchUp = () => this.look();

  private async look(fromPush = false) {
    const mine = ++this.checks;
    const answers = newsCount();
    // Stands if the answer is lost.
    this.checkAgainAt(clock.now() + RETRY);
    const classes = await loadTodaysClasses();
    const classesNow = JSON.stringify(classes);
    // At other times than before: another phone may have changed the zone, and what is still to come would seem over.
    if (await knowAccountZone(classesNow !== this.classesThen)) this.classesThen = classesNow;
    const { near, next } = sortOut(classes, clock.now());
    if (fromPush && !near && next) openClassDetail(next);
    if (mine !== this.checks) return false;
    const isHidden = near !== undefined && near.courseSessionId === this.hidden;
    this.replace({ answers, shown: isHidden ? undefined : (near ?? runningOverMidnight(this.state.shown)) });
    // The list is today's, and the app may stay open for days.
    this.checkAgainAt(next ? next.startsAt - NOTICE : instantAt(accountDate(), NEXT_DAY));
    return true;
  }

  private checkAgainAt(time: number) {
    this.cancelNextCheck?.();
    this.cancelNextCheck = clock.session.after(time - clock.now(), checkAgain);
  }

  hide = () => {
    this.hidden = this.state.shown?.courseSessionId ?? this.hidden;
    this.change({ shown: undefined });
  };

  viewClass = () => {
    const { shown } = this.state;
    this.hide();
    if (shown) openClassDetail(shown);
  };
}

export const announcement = new Announcement(UNASKED);

onSessionChange(() => announcement.replace(UNASKED));

export function statusText({ startsAt }: TimedClass, now: number) {
  const left = Math.trunc((startsAt - now) / 1000);
  const digits = [Math.floor(left / 60), left % 60].map((count) => String(count).padStart(2, '0'));
  return left > 0 ? `Starting in ${digits.join(':')} min` : 'Starting now';
}

export function checkAgain() {
  inBackground(announcement.check(), LOOKING);
}

/** Of two classes that follow each other, the second is the near one while the first still runs. */
function sortOut(classes: UpcomingLiveClass[], now: number) {
  const coming = classes
    .flatMap(withTimes)
    .filter(({ endsAt }) => endsAt > now)
    .sort((one, other) => one.startsAt - other.startsAt);
  const isNear = ({ startsAt }: TimedClass) => startsAt - NOTICE <= now;
  return { near: coming.findLast(isNear), next: coming.find((liveClass) => !isNear(liveClass)) };
}

function withTimes(liveClass: UpcomingLiveClass): TimedClass[] {
  const start = parseClassTime(liveClass.startTime);
  if (start === undefined) return [];
  const end = parseClassSpan(liveClass)?.end ?? start + USUAL_MINUTES;
  const today = accountDate();
  return [{ ...liveClass, startsAt: instantAt(today, start), endsAt: instantAt(today, end) }];
}

/** The next day's list lacks the class that is still shown. */
function runningOverMidnight(shown: TimedClass | undefined) {
  const isOfYesterday = shown && shown.startsAt < instantAt(accountDate(), 0);
  return isOfYesterday && shown.endsAt > clock.now() ? shown : undefined;
}

function openClassDetail({ courseSessionId, startTime }: TimedClass) {
  openFromOutside('NewClassScheduleEditModal', {
    isFromPopup: true,
    refreshPopup: checkAgain,
    courseSessionId,
    startTime: clockText(startTime, 'HH:mm A'),
  });
}
