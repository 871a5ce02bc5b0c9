import { phone } from '../pretend/phone';
import { changePhone, changeSettings, phoneSignals, phoneState } from '../pretend/phoneState';
import type { IncomingCall } from './calls';

export async function ring({ caller, about, callId }: IncomingCall) {
  if (phoneState().notificationsAllowed) phone.ring(caller, about, callId);
}

export const stopRinging = async () => changePhone({ call: undefined });
export const onCallAnswer = phoneSignals.callAnswer.listen;

export async function getIsAutoLaunch(): Promise<string> {
  const { autoLaunch } = phoneState();
  if (autoLaunch) changeSettings({ autoLaunch: '' });
  return autoLaunch;
}
