import { StyleSheet } from 'react-native';
import { Theme } from '@/theme';
import { DropDown, Text, Touchable } from '@/widgets';

type Props = {
  labels: string[];
  chosenPlace: number;
  onChoose: (place: number) => void;
  /** The host keeps this, and does not scroll while the list is open. */
  isOpen: boolean;
  setOpen: (isOpen: boolean) => void;
};

export function CategoryField({ labels, chosenPlace, onChoose, isOpen, setOpen }: Props) {
  function choose(place: number) {
    setOpen(false);
    onChoose(place);
  }

  return (
    <DropDown
      aria-label="Category"
      editable={false}
      value={labels[chosenPlace]}
      data={labels}
      hideResults={!isOpen}
      onDropDownClick={() => setOpen(!isOpen)}
      listRenderItem={({ item, index }) => (
        <Touchable feedback="highlight" onPress={() => choose(index)} style={styles.option}>
          <Text variant="body">{item}</Text>
        </Touchable>
      )}
    />
  );
}

const styles = StyleSheet.create({
  option: { minHeight: 44, justifyContent: 'center', paddingHorizontal: Theme.SPACE_LARGE },
});
