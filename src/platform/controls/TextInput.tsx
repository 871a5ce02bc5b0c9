import type { Ref } from 'react';
import { TextInput as PlatformInput, type TextInputProps } from 'react-native';
import { acts } from '../common/acts';
import { useTyping } from '../common/halfTyped';

export type TextInput = PlatformInput;

/** The one text input that all fields are built on. */
export function TextInput({
  onChangeText,
  onSubmitEditing,
  ...props
}: TextInputProps & { ref?: Ref<PlatformInput> }) {
  const noteTyping = useTyping(props.value);
  return (
    <PlatformInput
      {...pressed}
      {...props}
      onChangeText={(text) => {
        acts.send();
        noteTyping();
        onChangeText?.(text);
      }}
      onSubmitEditing={(event) => {
        acts.send();
        onSubmitEditing?.(event);
      }}
    />
  );
}

// A phone tells of a press by the one, a browser by the other.
const pressed: object = { onPress: () => acts.send(), onClick: () => acts.send() };
