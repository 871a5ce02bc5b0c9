import { Watched } from '@/platform/common/signal';
import { type CancelTimer, clock, pauseAfter } from '@/services/clock';
import { logFailure } from '@/services/log';
import type { Id } from '@/services/navigation/routes';
import { failureText } from '@/services/network/RequestError';
import { refused } from '@/services/network/readReply';
import { SOMETHING_WENT_WRONG } from '@/services/snackBar';
import { type LiveClassDetails, type LiveClassLaunchStatus, loadLaunchStatus, loadLiveClass } from './api';

type State = {
  details?: LiveClassDetails;
  /** Why there are no details. */
  failure?: string;
  status?: LiveClassLaunchStatus;
  /** The last request for the status got no answer. */
  isOutOfTouch?: boolean;
};

type Listeners = { onUnauthorised: () => void; onStatus: (status: LiveClassLaunchStatus) => void };

const POLL_INTERVAL = 10_000;
const LAST_WORDS = ['SHOW_FAILURE_TO_SETUP_CLASS', 'SHOW_CLASS_ENDED'];

/** Follows one class, also when it is moved, until it has ended or cannot be set up. */
export class ClassLaunch extends Watched<State> {
  private stopPolling: CancelTimer | undefined;
  private isOpen = false;
  private detailsAsked = 0;
  private statusesAsked = 0;
  private newestAnswered = 0;

  constructor(
    public classId: Id | undefined,
    private readonly sessionId: Id | null | undefined,
    private readonly listeners: Listeners,
  ) {
    super({});
  }

  /** Also after a failure. */
  start = () => {
    this.stopPolling?.();
    this.isOpen = true;
    this.stopPolling = clock.session.every(POLL_INTERVAL, () => void this.checkStatus());
    this.change({ failure: undefined });
    return this.fetchDetails();
  };

  stop = () => {
    this.isOpen = false;
    this.stopPolling?.();
  };

  private async fetchDetails(failures = 0) {
    if (!this.classId && !this.sessionId) return this.change({ failure: SOMETHING_WENT_WRONG });
    const mine = ++this.detailsAsked;
    const reply = await loadLiveClass(this.classId, this.sessionId).catch((error) => {
      if (mine !== this.detailsAsked) return;
      this.change({ failure: failureText(error) });
      clock.session.after(pauseAfter(failures + 1), () => {
        if (this.isOpen && mine === this.detailsAsked) void this.fetchDetails(failures + 1);
      });
    });
    if (!reply || !this.isOpen || mine !== this.detailsAsked) return;
    if (refused(reply, 'success')) {
      this.stop();
      return this.listeners.onUnauthorised();
    }
    const details = reply.classData;
    if (!details) return this.change({ failure: SOMETHING_WENT_WRONG });
    this.classId = details.liveClassId ?? this.classId;
    this.change({ details, failure: undefined });
    await this.checkStatus();
  }

  private async checkStatus() {
    const { classId } = this;
    if (!classId) return;
    const mine = ++this.statusesAsked;
    const status = await loadLaunchStatus(classId).catch((error) =>
      logFailure('The class did not answer', error),
    );
    // Not "the newest asked": a server that takes longer than the interval would never be heard.
    if (!this.isOpen || classId !== this.classId || mine < this.newestAnswered) return;
    if (!status) return this.change({ isOutOfTouch: true });
    this.newestAnswered = mine;

    if (status.classRescheduled) return this.follow(status.liveClassId);
    if (LAST_WORDS.includes(status.classStatus ?? '')) this.stopPolling?.();
    this.change({ status, isOutOfTouch: false });
    this.listeners.onStatus(status);
  }

  private async follow(newId: Id | undefined) {
    if (!newId || String(newId) === String(this.classId)) return;
    this.classId = newId;
    // The old time must neither be shown nor hand the class on as ended.
    this.replace({});
    await this.fetchDetails();
  }
}
