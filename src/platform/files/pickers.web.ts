import { hasPage } from '../pretend/browserStorage';
import { changePhone, phoneState, record } from '../pretend/phoneState';
import { type PickedFile, type PickRequest, type PickResult, pickResultOf } from './pickTypes';

export async function pickFiles(request: PickRequest): Promise<PickResult> {
  const { from } = request;
  if (from !== 'documents' && !phoneState()[`${from}Allowed`]) {
    record('was refused', from);
    return { outcome: 'refused', permission: from };
  }
  record('opened picker', from, request);

  const { nextPick } = phoneState();
  changePhone({ nextPick: undefined });
  if (nextPick || !hasPage) return pickResultOf(nextPick ?? []);
  try {
    const { chooseFiles } = await import('../pretend/chooseFiles');
    return pickResultOf(await chooseFiles(request));
  } catch (error) {
    return { outcome: 'failed', error };
  }
}

/** No browser closes a page behind its file dialog. */
export const filesOfLostPick = async (_request: PickRequest, _since: number): Promise<PickedFile[]> => [];
