import type { Rationale } from './permissions';
import { phoneState, record } from './pretend/phoneState';

export async function requestStoragePermission(rationale: Rationale): Promise<boolean> {
  record('asked permission', 'storage', rationale);
  return phoneState().storageAllowed;
}
