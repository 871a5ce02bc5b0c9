import { Fragment, type ReactNode, type Ref, useRef } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Theme } from '@/theme';
import { arrowsWalkList, escapeCloses } from '../buttons/keyboardPress';
import { Touchable } from '../buttons/Touchable';
import { useScrollIntoView } from '../frames/FormPage';
import type { ErrorFieldProps } from '../inputs/inputs';
import { TextFieldBase } from '../inputs/TextFieldBase';
import type { FieldHandle } from '../inputs/useFieldHandle';
import { Chevron } from './Chevron';
import { DropList } from './DropList';

export type DropDownProps<Item> = ErrorFieldProps & {
  data?: readonly Item[];
  /** Draws one item and handles its pick. */
  listRenderItem?: (row: { item: Item; index: number }) => ReactNode;
  hideResults?: boolean;
  onDropDownClick?: () => void;
  disabled?: boolean;
  /** Laid over the field's frame and over the list. */
  inputContainerStyle?: StyleProp<ViewStyle>;
  dropDownButtonStyle?: StyleProp<ViewStyle>;
  elementRef?: Ref<View>;
  inputFieldRef?: Ref<FieldHandle>;
  onStartShouldSetResponderCapture?: () => void;
};

/** A field that shows a choice. The host opens and closes its list; `SelectField` does all that itself. */
export function DropDown<Item>({
  data = [],
  listRenderItem,
  hideResults,
  onDropDownClick,
  disabled,
  inputContainerStyle,
  dropDownButtonStyle,
  elementRef,
  inputFieldRef,
  onStartShouldSetResponderCapture,
  style,
  ...field
}: DropDownProps<Item>) {
  const isOpen = !hideResults && data.length > 0;
  const name = field['aria-label'] ?? (field.label || field.placeholder);

  const button = useRef<View>(null);
  const whole = useRef<View>(null);
  const scrollIntoView = useScrollIntoView();

  function closeByKey() {
    button.current?.focus();
    onDropDownClick?.();
  }

  const aroundFrame = (frame: ReactNode) => (
    <View ref={whole} collapsable={false} {...(isOpen && { ...arrowsWalkList, ...escapeCloses(closeByKey) })}>
      <Touchable
        ref={button}
        label={[name, field.value].filter(Boolean).join(', ')}
        aria-expanded={isOpen}
        disabled={disabled}
        onPress={onDropDownClick}
        // The field's own frame would hide a focus ring drawn inside it.
        style={{ outlineOffset: 1, borderRadius: Theme.BORDER_RADIUS }}
      >
        <View style={styles.untouchable}>{frame}</View>
      </Touchable>
      {isOpen ? (
        <View
          // The list would else open behind the page's foot.
          onLayout={() => scrollIntoView(whole.current, { asNeeded: true })}
          onStartShouldSetResponderCapture={() => {
            onStartShouldSetResponderCapture?.();
            return false;
          }}
        >
          <DropList style={inputContainerStyle}>
            {data.map((item, index) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: the items are the host's, of any shape
              <Fragment key={index}>{listRenderItem?.({ item, index })}</Fragment>
            ))}
          </DropList>
        </View>
      ) : null}
    </View>
  );

  return (
    <View ref={elementRef} style={style}>
      <TextFieldBase
        look="dropDown"
        isValid
        refName={inputFieldRef}
        {...field}
        value={field.value ?? ''}
        frameStyle={inputContainerStyle}
        aroundFrame={aroundFrame}
        right={<Chevron isOpen={isOpen} disabled={disabled} style={dropDownButtonStyle} />}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  untouchable: { pointerEvents: 'none' },
});
