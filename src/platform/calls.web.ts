import type { IncomingCall } from './calls';
import { phone } from './pretend/phone';
import { changePhone, phoneSignals } from './pretend/phoneState';

export const ring = async ({ caller }: IncomingCall) => phone.ring(caller);
export const stopRinging = async () => changePhone({ call: undefined });
export const onCallAnswer = phoneSignals.callAnswer.listen;
