import { useState } from 'react';

/** A control's own flag: it starts from the host's, and takes the host's again whenever that changes. */
export function useFollowedFlag(given: boolean) {
  const [followed, setFollowed] = useState(given);
  const [flag, setFlag] = useState(given);
  if (followed !== given) {
    setFollowed(given);
    setFlag(given);
  }
  return [flag, setFlag] as const;
}
