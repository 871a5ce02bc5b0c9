import { useRef, useState } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Icon, Theme } from '@/theme';
import { IconButton } from '../buttons/IconButton';
import { TextFieldBase } from './TextFieldBase';
import type { FieldHandle } from './useFieldHandle';

type SearchBarProps = {
  placeholder?: string;
  /** The first text only: the bar keeps its own. */
  value?: string;
  onChangeText?: (text: string) => void;
  onFocus?: () => void;
  onUndoIconClick?: () => void;
  showSearchIcon?: boolean;
  showUndoIcon?: boolean;
  showClearIcon?: boolean;
  autoFocus?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
};

export function SearchBar({
  showUndoIcon = true,
  showClearIcon = false,
  autoFocus = true,
  ...bar
}: SearchBarProps) {
  const field = useRef<FieldHandle>(null);
  const [text, setText] = useState(bar.value ?? '');
  const [canClear, setCanClear] = useState(showClearIcon);

  function change(next: string) {
    setText(next);
    setCanClear(next !== '');
    bar.onChangeText?.(next);
  }

  function clear() {
    change('');
    field.current?.focus();
  }

  const iconLook = { size: 20, color: Theme.LIGHT_TXT_COLOR, style: styles.icon };
  const undo = showUndoIcon ? (
    <IconButton icon="undo" label="Close search" onPress={bar.onUndoIconClick} {...iconLook} />
  ) : null;
  return (
    <TextFieldBase
      look="search"
      isValid
      ref={field}
      role="searchbox"
      aria-label={bar.placeholder || 'Search'}
      placeholder={bar.placeholder}
      returnKeyType="search"
      autoFocus={autoFocus}
      value={text}
      onChangeText={change}
      onFocus={bar.onFocus}
      style={[styles.bar, bar.containerStyle]}
      left={bar.showSearchIcon ? <Icon name="search" size={20} color={Theme.LIGHT_TXT_COLOR} /> : null}
      right={canClear ? <IconButton icon="close" label="Clear search" onPress={clear} {...iconLook} /> : undo}
    />
  );
}

const styles = StyleSheet.create({
  bar: { zIndex: 1 },
  icon: { marginVertical: -1 },
});
