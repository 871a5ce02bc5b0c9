import { type Ref, useLayoutEffect, useRef, useState } from 'react';
import { TextInput as PlatformInput, type TextInputProps as PlatformProps } from 'react-native';
import { acts } from '../common/acts';
import { useTyping } from '../common/halfTyped';
import { noteDraw, noteLetter, useAfterLetters } from '../common/letters';
import { latinDigits, plainLine } from '../common/plainText';
import { isIos } from '../device';

export type TextInput = PlatformInput;

export type TextInputProps = PlatformProps & {
  /** For chats and passwords, where every sign may be meant. So it is in several lines. */
  isExact?: boolean;
};

/**
 * The one text input that all fields are built on. Its holder hears what was meant: plain characters, without
 * blanks around them, and the digits 0 to 9 where the keyboard is one for figures.
 */
export function TextInput({
  onChangeText,
  onSubmitEditing,
  onBlur,
  isExact,
  ...props
}: TextInputProps & { ref?: Ref<PlatformInput> }) {
  const { value, maxLength, keyboardType = 'default' } = props;
  // A new object for each letter, so that each is drawn.
  const [{ typed }, setTyped] = useState({ typed: '' });
  // A search that was left is nothing to go back to.
  const isSearch = props.role === 'searchbox';
  const noteTyping = useTyping(isSearch ? undefined : value);
  const submit = useAfterLetters(onSubmitEditing);
  const heard = useRef(value);
  useLayoutEffect(() => {
    heard.current = value;
    // With the next draw, even if that takes the field away.
    return noteDraw;
  });
  const keepsAll = isExact || props.multiline || props.secureTextEntry;
  const meant = (text: string) => (keepsAll ? text : plainLine(text));
  // While it means the same, the keyboard's own text stays: a change would end the word that is being composed.
  const shown = value !== undefined && meant(typed) === value ? typed : value;

  return (
    <PlatformInput
      {...pressed}
      // In several lines only an iPhone calls its return key so, and would begin a new one.
      submitBehavior={isIos() && props.returnKeyType === 'done' ? 'blurAndSubmit' : undefined}
      {...props}
      value={shown}
      // An iPhone deletes nothing from a text that is longer than it may be.
      maxLength={maxLength && Math.max(maxLength, shown?.length ?? 0)}
      onChangeText={(text) => {
        const now = /num|pad/.test(keyboardType) ? latinDigits(text) : text;
        acts.send();
        setTyped({ typed: now });
        // A blank behind a picked suggestion changes nothing, and must not take the pick back.
        if (meant(now) === heard.current) return;
        heard.current = meant(now);
        if (!isSearch) noteTyping();
        noteLetter();
        onChangeText?.(meant(now));
      }}
      onBlur={(event) => {
        setTyped({ typed: '' });
        onBlur?.(event);
      }}
      onSubmitEditing={(event) => {
        acts.send();
        submit(event);
      }}
    />
  );
}

// A phone tells of a press by the one, a browser by the other.
const pressed: object = { onPress: () => acts.send(), onClick: () => acts.send() };
