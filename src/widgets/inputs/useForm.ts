import { useRef, useState } from 'react';
import { passesValidation, type ValidationName } from './inputValidations';
import type { FieldHandle } from './useFieldHandle';

type FieldRule = {
  /** The first value. */
  value?: string;
  validation?: ValidationName;
  /** Judges the trimmed value in place of a row: a picked suggestion, a country's own pattern. */
  test?: (value: string) => boolean;
  /** In place of "Please enter valid " and the field's key. */
  errorMessage?: string;
};

type Texts<Key extends string> = Partial<Record<Key, string>>;

/**
 * Values and errors of a form's fields. The rules are read afresh at each validation, so they may
 * depend on the screen's state.
 *
 *     const form = useForm({ email: { validation: 'email' } });
 *     <InputWithErrorBlock label="Email" {...form.field('email')} />
 *     if (form.validateInput()) send(form.values.email.trim());
 */
export function useForm<Key extends string>(rules: Record<Key, FieldRule>) {
  const keys = Object.keys(rules) as Key[];
  const [typed, setTyped] = useState<Texts<Key>>({});
  const [errors, setErrors] = useState<Texts<Key>>({});
  // A value that is set and validated in one go must not wait for the next draw.
  const newest = useRef(typed);
  const handles = useRef<Partial<Record<Key, FieldHandle | null>>>({});

  const valueIn = (texts: Texts<Key>, key: Key) => texts[key] ?? rules[key].value ?? '';
  const focus = (key: Key) => handles.current[key]?.focus();

  const setError = (key: Key, message?: string) =>
    setErrors((before) => (before[key] === message ? before : { ...before, [key]: message }));

  /** The error was about the text before. */
  function setValue(key: Key, value: string) {
    newest.current = { ...newest.current, [key]: value };
    setTyped(newest.current);
    setError(key);
  }

  /** Marks every failing field, or those in `only`, and puts the cursor into the first. True when all passed. */
  function validateInput({ only = keys, focusFirstInvalid = true } = {}) {
    const verdicts: Texts<Key> = {};
    for (const key of only) {
      const { validation, test, errorMessage } = rules[key];
      const value = valueIn(newest.current, key).trim();
      const passes = test ? test(value) : passesValidation(validation, value);
      verdicts[key] = passes === false ? (errorMessage ?? invalidText(key)) : undefined;
    }
    setErrors((before) => ({ ...before, ...verdicts }));
    const firstInvalid = only.find((key) => verdicts[key] !== undefined);
    if (firstInvalid && focusFirstInvalid) focus(firstInvalid);
    return firstInvalid === undefined;
  }

  return {
    /** As typed, not trimmed. */
    values: Object.fromEntries(keys.map((key) => [key, valueIn(typed, key)])) as Record<Key, string>,
    errors,
    setValue,
    validateInput,
    focus,
    /** For a server's answer. Without a message the field is valid again. */
    setError,
    /** The props of the key's input. */
    field: (key: Key) => ({
      value: valueIn(typed, key),
      onChangeText: (text: string) => setValue(key, text),
      validation: rules[key].validation,
      isValid: errors[key] === undefined,
      errorMessage: errors[key] ?? '',
      ref: (handle: FieldHandle | null) => {
        handles.current[key] = handle;
      },
    }),
  };
}

/** The same pass for a form that holds its fields themselves. True when all passed. */
export function validateInput(
  inputRefs: Record<string, FieldHandle | null | undefined>,
  fixedMessage?: string,
) {
  let allPassed = true;
  for (const [key, field] of Object.entries(inputRefs)) {
    const passes = passesValidation(field?.validation, field?.getValue());
    if (passes === undefined) continue;
    field?.setError(passes ? '' : (fixedMessage ?? invalidText(key)), passes);
    allPassed &&= passes;
  }
  return allPassed;
}

function invalidText(key: string) {
  return `Please enter valid ${key}`;
}
