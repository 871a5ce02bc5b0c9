import { type Ref, type RefObject, useImperativeHandle, useState } from 'react';
import type { View } from 'react-native';
import type { TextInput } from '@/platform/controls/TextInput';
import { useStableCallback } from '@/services/hooks/useStableCallback';
import { useScrollIntoView } from '../frames/FormPage';
import type { ValidationName } from './inputValidations';

/** What a form holds of a field, through `ref` or `refName`. */
export type FieldHandle = {
  readonly value: string;
  readonly validation: ValidationName | undefined;
  readonly isValid: boolean;
  readonly errorMessage: string;
  getValue(): string;
  setError(message: string, isValid: boolean): void;
  /** Shows all of the field, its error included. */
  focus(): void;
  blur(): void;
};

type Verdict = { isValid: boolean; errorMessage: string };

type Field = Verdict & { value: string; validation?: ValidationName };

/**
 * The error that a field shows: the one of its props until `setError` replaces it. Changed props take
 * over again, unless the field `holdsError`.
 */
export function useVerdict({ isValid, errorMessage }: Verdict, holdsError: boolean | undefined) {
  const [given, setGiven] = useState({ isValid, errorMessage });
  const [shown, setShown] = useState(given);
  if (!holdsError && (given.isValid !== isValid || given.errorMessage !== errorMessage)) {
    setGiven({ isValid, errorMessage });
    setShown({ isValid, errorMessage });
  }
  return [shown, setShown] as const;
}

/** Hands one handle out when the field is created, and null when it is removed. */
export function useFieldHandle(
  holders: (Ref<FieldHandle> | undefined)[],
  field: Field,
  setVerdict: (verdict: Verdict) => void,
  input: RefObject<TextInput | null>,
  block: RefObject<View | null>,
) {
  const scrollIntoView = useScrollIntoView();
  const current = useStableCallback(() => field);
  const handOut = useStableCallback((handle: FieldHandle | null) => {
    for (const holder of holders) {
      if (typeof holder === 'function') holder(handle);
      else if (holder) holder.current = handle;
    }
  });

  useImperativeHandle(
    handOut,
    () => ({
      get value() {
        return current().value;
      },
      get validation() {
        return current().validation;
      },
      get isValid() {
        return current().isValid;
      },
      get errorMessage() {
        return current().errorMessage;
      },
      getValue: () => current().value,
      setError: (errorMessage, isValid) => setVerdict({ isValid, errorMessage }),
      focus() {
        input.current?.focus();
        // In a tall field the focus alone brings no more than the cursor into sight.
        scrollIntoView(block.current, { asNeeded: true });
      },
      blur: () => input.current?.blur(),
    }),
    [current, setVerdict, input, block, scrollIntoView],
  );
}
