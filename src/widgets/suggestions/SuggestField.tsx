import { type ReactNode, useId, useRef, useState } from 'react';
import {
  type StyleProp,
  StyleSheet,
  type TextInputKeyPressEvent,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { useTimers } from '@/services/clock';
import { Theme } from '@/theme';
import { escapeCloses, LIST_STEPS } from '../buttons/keyboardPress';
import { Touchable } from '../buttons/Touchable';
import { DropList } from '../choices/DropList';
import { useScrollIntoView } from '../frames/FormPage';
import { plainText } from '../html/readHtml';
import { SafeHtml } from '../html/SafeHtml';
import type { ErrorFieldProps } from '../inputs/inputs';
import { TextFieldBase } from '../inputs/TextFieldBase';
import { LostLookup } from './useLookup';

export type SuggestFieldProps<Item> = ErrorFieldProps & {
  value: string;
  suggestions: Item[];
  /** May hold entities and simple tags. */
  textOf: (item: Item) => string;
  /** `text` is the item's text as the field should show it. */
  onPick: (item: Item, text: string) => void;
  look?: 'errorBlock' | 'held' | 'underlined';
  highlights?: boolean;
  staysOpen?: boolean;
  listStyle?: StyleProp<ViewStyle>;
  rowStyle?: StyleProp<ViewStyle>;
  rowTextStyle?: StyleProp<TextStyle>;
  footer?: ReactNode;
  /** Repeats a lookup that got no answer. Coming back to the field does so too. */
  retry?: () => void;
  /** The lookup was answered, and there is nothing to suggest. */
  hasFoundNothing?: boolean;
};

/** The press that takes the focus away must reach its target before the closing list moves that. */
const CLOSING_DELAY = 200;
const LABEL_HEIGHT = 40;
/** In the browser a press on the list would otherwise take the focus from the field. */
const keepFocus: object = { onMouseDown: (event: Event) => event.preventDefault() };

/** A text field with its list. Typing opens the list; a pick or leaving the field closes it. */
export function SuggestField<Item>({
  suggestions,
  textOf,
  onPick,
  look = 'errorBlock',
  highlights = true,
  staysOpen,
  listStyle,
  rowStyle,
  rowTextStyle,
  footer,
  retry,
  hasFoundNothing,
  ...field
}: SuggestFieldProps<Item>) {
  const id = useId();
  const timers = useTimers();
  const [hideResults, setHideResults] = useState(true);
  const framed = useRef<View>(null);
  const picked = useRef<string>(undefined);
  const scrollIntoView = useScrollIntoView();
  /** The row that the arrow keys have reached. It lapses with the list that it belongs to. */
  const [reached, setReached] = useState<{ of: Item[]; place: number }>();
  const isOpen = !hideResults && suggestions.length > 0;
  const activePlace = isOpen && reached?.of === suggestions ? reached.place : -1;

  function pick(item: Item) {
    setHideResults(true);
    picked.current = plainText(textOf(item));
    onPick(item, picked.current);
  }

  const askAgain =
    retry &&
    (() => {
      setHideResults(false);
      retry();
    });

  function takeKey(event: TextInputKeyPressEvent) {
    const { key } = event.nativeEvent;
    const step = LIST_STEPS[key];
    const active = suggestions[activePlace];
    if (step && suggestions.length > 0) {
      event.preventDefault();
      setHideResults(false);
      setReached({
        of: suggestions,
        place: Math.min(Math.max(activePlace + step, 0), suggestions.length - 1),
      });
    } else if (key === 'Enter' && active !== undefined) {
      // This Enter neither submits the form nor takes the focus from the field.
      event.preventDefault();
      pick(active);
    } else field.onKeyPress?.(event);
  }

  const rows = (
    <View {...keepFocus}>
      <DropList
        tabIndex={-1}
        role="group"
        aria-label="Suggestions"
        style={listStyle}
        // A form keeps the field just above the keyboard, behind which the list would open.
        onLayout={() => scrollIntoView(framed.current, { roomAbove: LABEL_HEIGHT })}
      >
        {suggestions.map((item, place) => (
          <Touchable
            // biome-ignore lint/suspicious/noArrayIndexKey: texts may repeat, and rows keep no state
            key={place}
            id={`${id}-${place}`}
            ref={place === activePlace ? bringIntoView : undefined}
            role="option"
            aria-selected={place === activePlace}
            tabIndex={-1}
            feedback="highlight"
            onPress={() => pick(item)}
            style={[styles.row, rowStyle, place === activePlace && styles.active]}
          >
            <SafeHtml
              html={textOf(item)}
              highlight={highlights ? field.value : undefined}
              onLinkPress={null}
              style={rowTextStyle}
            />
          </Touchable>
        ))}
        {footer}
      </DropList>
    </View>
  );

  return (
    <TextFieldBase
      look={look}
      role="combobox"
      aria-expanded={isOpen}
      aria-activedescendant={activePlace >= 0 ? `${id}-${activePlace}` : undefined}
      validation="autocomplete"
      autoCapitalize="none"
      autoComplete="off"
      {...field}
      onChangeText={(text) => {
        setHideResults(false);
        field.onChangeText?.(text);
      }}
      onKeyPress={takeKey}
      onFocus={(event) => {
        timers.cancelAll();
        askAgain?.();
        // Typed words are no pick, though the field looks filled.
        if (field.value !== picked.current) setHideResults(false);
        field.onFocus?.(event);
      }}
      onBlur={(event) => {
        field.onBlur?.(event);
        if (!staysOpen) timers.after(CLOSING_DELAY, () => setHideResults(true));
      }}
      aroundFrame={(frame) => (
        <View ref={framed} collapsable={false} {...(isOpen && escapeCloses(() => setHideResults(true)))}>
          {frame}
          {isOpen ? rows : null}
          <LostLookup retry={askAgain} hasFoundNothing={hasFoundNothing} />
        </View>
      )}
    />
  );
}

function bringIntoView(row: (View & Partial<Pick<Element, 'scrollIntoView'>>) | null) {
  row?.scrollIntoView?.({ block: 'nearest' });
}

const styles = StyleSheet.create({
  row: {
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: Theme.SPACE_LARGE,
    paddingVertical: 8,
    borderBottomWidth: 1,
    borderColor: Theme.LIST_BACKGROUND_COLOR,
  },
  active: { backgroundColor: Theme.BLUE_BACKGROUND },
});
