import { type ReactNode, useEffect, useState } from 'react';
import { Animated, View } from 'react-native';
import { layout } from '../layout';
import { TextBolder } from '../text/Text';

type FieldProps = { 'aria-label': string; placeholder: string; onFocus: () => void; onBlur: () => void };

type Props = {
  label: string;
  placeholder: string;
  isFilled: boolean;
  /** Once shown, the label stays. */
  stays?: boolean;
  children: (field: FieldProps) => ReactNode;
};

/** A field whose label appears when its placeholder is no longer there to say what it is for. */
export function FadingLabel({ label, placeholder, isFilled, stays, children }: Props) {
  const [focus, setFocus] = useState<'never' | 'now' | 'before'>('never');
  const isShown = isFilled || focus === 'now' || (stays === true && focus === 'before');
  const [opacity] = useState(() => new Animated.Value(isShown ? 1 : 0));

  useEffect(() => {
    const fade = Animated.timing(opacity, {
      toValue: isShown ? 1 : 0,
      duration: isShown ? 200 : 400,
      useNativeDriver: false,
    });
    fade.start();
    return fade.stop;
  }, [opacity, isShown]);

  return (
    <View style={layout.lines}>
      <Animated.View aria-hidden style={{ opacity }}>
        <TextBolder variant="note">{label.trim()}</TextBolder>
      </Animated.View>
      {children({
        'aria-label': label.trim(),
        placeholder: focus === 'now' && !stays ? '' : placeholder,
        onFocus: () => setFocus('now'),
        onBlur: () => setFocus('before'),
      })}
    </View>
  );
}
