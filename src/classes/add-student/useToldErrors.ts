import { useState } from 'react';
import { isEmpty } from '@/services/isEmpty';
import type { StudentErrors } from './newStudent';

export type ToldErrors = Pick<ReturnType<typeof useToldErrors>, 'told' | 'errors'>;

/** What is wrong by now is told by a press on the button, and goes as soon as it is mended. */
export function useToldErrors(found: StudentErrors) {
  const [told, setTold] = useState<StudentErrors>({});
  const standing = Object.entries(told).filter(([name, text]) => found[name as keyof StudentErrors] === text);

  function judge() {
    setTold(found);
    return isEmpty(found);
  }

  return { told, errors: Object.fromEntries(standing) as StudentErrors, judge };
}
