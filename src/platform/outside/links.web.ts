import { changePhone, phoneMemory, phoneSignals, phoneState } from '../pretend/phoneState';

export async function launchLink(): Promise<string | null> {
  // Moved out of the phone's memory, so that the next start is a plain one again.
  const link = phoneMemory.get('launchLink');
  if (link) {
    phoneMemory.remove('launchLink');
    changePhone({ launchLink: link });
  }
  return phoneState().launchLink ?? null;
}

export const onLink = phoneSignals.link.listen;
