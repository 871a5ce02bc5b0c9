import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { clock } from '@/services/clock';

/** Milliseconds in which a finger may still land that had set out for what lay there before. */
const LANDING_TIME = 500;

/**
 * For rows that a press moves, as a quick next press must not meet another row than it was aimed at. Give it
 * a value that changes with the very drawing that moves them, and only then (undefined until they are there), and
 * them the style: for a moment no touch reaches them.
 */
export function useSettling(rows: unknown) {
  const [settled, setSettled] = useState(rows);
  useEffect(() => clock.app.after(LANDING_TIME, () => setSettled(rows)), [rows]);
  return settled !== undefined && settled !== rows && styles.untouchable;
}

const styles = StyleSheet.create({ untouchable: { pointerEvents: 'none' } });
