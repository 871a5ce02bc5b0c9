import { Children, isValidElement, type ReactNode, type Ref, useEffect, useRef } from 'react';
import { Text, type TextProps } from 'react-native';
import { announce } from './screenReader';

/**
 * A phone says nothing for a role or `aria-live` of a text, so it is told what a browser says by itself: an
 * alert or a status when it appears and when it changes, any other live text only when it changes.
 */
export function LiveText(props: TextProps & { ref?: Ref<Text> }) {
  const words = wordsIn(props.children);
  const said = useRef(props['aria-live'] ? words : '');

  useEffect(() => {
    if (words && words !== said.current) announce(words);
    said.current = words;
  }, [words]);

  return <Text {...props} />;
}

const wordsIn = (node: ReactNode): string =>
  Children.toArray(node)
    .map((part) => (isValidElement<{ children?: ReactNode }>(part) ? wordsIn(part.props.children) : part))
    .join('');
