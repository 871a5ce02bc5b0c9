type CallDecision = 'dial' | 'maskedNumber' | 'hidden' | 'notAllowed';

const CALLABLE = /^\+?[\s().-]*\d[\d\s().,-]*$/;

/**
 * What pressing "Call" does with a student's phone value, which is as often a word as a number.
 * Only a real number is dialled: none, "Virtual Call" and "98XXXXXX10" all need a masked one.
 */
export function decideCall(phone: string | number | null | undefined): CallDecision {
  const value = String(phone ?? '').trim();
  if (value === 'Hidden' || value === 'Phone Number Hidden') return 'hidden';
  if (value === 'Calls not allowed') return 'notAllowed';
  return CALLABLE.test(value) ? 'dial' : 'maskedNumber';
}
