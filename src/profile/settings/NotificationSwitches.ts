import { Watched } from '@/platform/common/signal';
import { inBackground, logFailure } from '@/services/log';
import { tellRefusal } from '@/services/network/outcome';
import { failureText, tellFailure } from '@/services/network/RequestError';
import { StorageUtils } from '@/services/storage/StorageUtils';
import {
  loadPreference,
  type NotificationKind,
  type NotificationPreference,
  readPreference,
  turnTo,
} from './api';

type State = {
  /** As the server was last known to hold it. */
  known?: NotificationPreference;
  /** Shown the other way round, while their request runs. */
  turning: NotificationKind[];
  failure?: string;
};

/** The switches of one visit. */
export class NotificationSwitches extends Watched<State> {
  private taps = 0;
  /** A reading is due as soon as no switch is turning. */
  private isInDoubt = false;

  constructor() {
    super({ turning: [] });
  }

  open = async () => {
    this.change({ failure: undefined, known: readPreference(await StorageUtils.getPreference()) });
    await this.read();
  };

  turn = async (kind: NotificationKind) => {
    if (this.state.turning.includes(kind)) return;
    this.taps++;
    this.change({ turning: [...this.state.turning, kind] });
    const isOn = !this.state.known?.[kind];
    const outcome = await turnTo(isOn, kind).catch((error) => {
      tellFailure(error);
      // It may be the answer that was lost.
      this.isInDoubt = true;
    });
    if (outcome && !outcome.isDone) tellRefusal(outcome);

    const { known, turning } = this.state;
    const others = turning.filter((other) => other !== kind);
    if (outcome?.isDone) this.keep({ ...known, [kind]: isOn }, others);
    else this.change({ turning: others });
    if (this.isInDoubt) await this.read();
  };

  private async read(): Promise<void> {
    this.isInDoubt = this.state.turning.length > 0;
    if (this.isInDoubt) return;
    const tapsBefore = this.taps;
    try {
      const preference = await loadPreference();
      if (tapsBefore === this.taps) this.keep(preference, []);
      else await this.read();
    } catch (error) {
      logFailure('Loading the notification preferences failed', error);
      this.isInDoubt = true;
      this.change({ failure: failureText(error) ?? '' });
    }
  }

  private keep(known: NotificationPreference, turning: NotificationKind[]) {
    this.change({ known, turning });
    inBackground(StorageUtils.savePreference(known), 'Storing the notification preferences');
  }
}
