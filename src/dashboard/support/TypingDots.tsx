import { useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { Theme } from '@/theme';

const DELAYS = [0, 150, 300];

export function TypingDots() {
  return (
    <View accessible role="progressbar" aria-label="The assistant is typing" style={styles.dots}>
      {DELAYS.map((delay) => (
        <Dot key={delay} delay={delay} />
      ))}
    </View>
  );
}

function Dot({ delay }: { delay: number }) {
  const [growth] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const move = (toValue: number, wait: number) =>
      Animated.timing(growth, { toValue, delay: wait, duration: 200, useNativeDriver: false });
    const pulse = Animated.loop(Animated.sequence([move(1, delay), move(0, 0)]));
    pulse.start();
    return () => pulse.stop();
  }, [growth, delay]);

  const between = (...outputRange: number[]) => growth.interpolate({ inputRange: [0, 1], outputRange });
  return (
    <Animated.View
      style={[styles.dot, { opacity: between(0.3, 1), transform: [{ scale: between(0.7, 1.2) }] }]}
    />
  );
}

const styles = StyleSheet.create({
  dots: { height: 22, flexDirection: 'row', alignItems: 'center', gap: 4 },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: Theme.DARK_TXT_COLOR },
});
