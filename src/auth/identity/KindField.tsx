import type { Ref } from 'react';
import { StyleSheet } from 'react-native';
import { Theme } from '@/theme';
import { DropDown, type FieldHandle, Text, Touchable } from '@/widgets';
import type { DocumentKind } from './documentKinds';

type Props = {
  kinds: DocumentKind[];
  kind: DocumentKind | undefined;
  onChoose: (kind: DocumentKind) => void;
  isOpen: boolean;
  setOpen: (isOpen: boolean) => void;
  ref: Ref<FieldHandle>;
};

export function KindField({ kinds, kind, onChoose, isOpen, setOpen, ref }: Props) {
  return (
    <DropDown
      aria-label="Identity type"
      placeholder="Please select"
      value={kind?.label}
      data={kinds}
      hideResults={!isOpen}
      onDropDownClick={() => setOpen(!isOpen)}
      inputFieldRef={ref}
      listRenderItem={({ item }) => (
        <Touchable
          feedback="highlight"
          style={styles.row}
          onPress={() => {
            onChoose(item);
            setOpen(false);
          }}
        >
          <Text variant="body">{item.label}</Text>
        </Touchable>
      )}
    />
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 44, justifyContent: 'center', paddingHorizontal: Theme.SPACE_LARGE },
});
