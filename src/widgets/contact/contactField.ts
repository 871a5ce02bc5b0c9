import { useState } from 'react';
import type { CountryId } from '@/services/account/api';
import type { UserDetail } from '@/services/account/types';
import type { ErrorFieldProps } from '../inputs/inputs';
import type { FieldHandle } from '../inputs/useFieldHandle';

export type ContactFieldProps = Omit<ErrorFieldProps, 'value' | 'refName'> & {
  /** The id of the contact's country. */
  countryCode?: CountryId;
  /** Makes the field read-only, with an "Edit" button that changes the contact on the server. */
  withEditOption?: boolean;
  /** The form's name for this field. */
  phoneRefName?: string;
  addInputRefs?: (field: FieldHandle | null, name: string) => void;
  /** Gets the user with the changed contact. Storing it is the host's task. */
  updateUser?: (user: UserDetail) => void;
};

/** What the server last accepted. It holds until the host passes another value. */
export function useSavedContact<Saved>(hostValue: string) {
  const [saved, setSaved] = useState<{ inPlaceOf: string; contact: Saved }>();
  if (saved && saved.inPlaceOf !== hostValue) setSaved(undefined);
  return [saved?.contact, (contact: Saved) => setSaved({ inPlaceOf: hostValue, contact })] as const;
}
