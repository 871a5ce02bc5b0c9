import { memo } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { Fonts, Icon, Palette, Theme } from '@/theme';
import { Text, Touchable } from '@/widgets';
import type { CalendarEvent } from '../records/CalendarEvent';
import { availabilityLines, type BoxLine, eventLines } from './boxLines';
import {
  type Box,
  generateWeekViewCoordinatesForAvailableEvent,
  generateWeekViewCoordinatesForClassEvent,
} from './CalendarUtil';
import type { Column } from './inColumns';

/** What a line needs, with the room under it. */
const LINE_HEIGHT = 15;

type EventProps = Column & {
  event: CalendarEvent;
  now: Date;
  onEventClick?: (event: CalendarEvent) => void;
};

export const CalendarEventBox = memo(function CalendarEventBox({
  event,
  now,
  onEventClick,
  ...column
}: EventProps) {
  const box = generateWeekViewCoordinatesForClassEvent(event, now);
  if (!box) return null;
  return (
    <TimelineBox
      box={box}
      lines={eventLines(event, box.span)}
      column={column}
      onPress={onEventClick && (() => onEventClick(event))}
    />
  );
});

type AvailabilityProps = { timeString: string; day: Date; now: Date; onPress: () => void };

export const CalendarAvailabilityBox = memo(function CalendarAvailabilityBox({
  timeString,
  day,
  now,
  onPress,
}: AvailabilityProps) {
  const box = generateWeekViewCoordinatesForAvailableEvent(timeString, day, now);
  return box ? <TimelineBox box={box} lines={availabilityLines(box.span)} onPress={onPress} /> : null;
});

type BoxProps = { box: Box; lines: BoxLine[]; column?: Column; onPress?: () => void };

function TimelineBox({ box: { top, height, color, isPast }, lines, column, onPress }: BoxProps) {
  // In a box too low for all its lines, the times move up beside the first.
  const isCrowded = lines.length * LINE_HEIGHT > height;
  const isNarrow = column !== undefined && column.count > 1;
  const beside = isCrowded && !isNarrow ? lines.slice(1).find(({ kind }) => kind === 'times') : undefined;
  const [first, ...others] = lines.filter((line) => line !== beside);
  const style = [
    styles.box,
    column && [styles.inset, edgesOf(column)],
    height < 40 && styles.low,
    { top, height, backgroundColor: color },
  ];
  const look = { isPast, isTiny: height < LINE_HEIGHT };
  const label = lines.flatMap(({ text, aside }) => (aside ? [text, aside] : text)).join(', ');

  const contents = (
    <>
      {first && beside ? (
        <View style={styles.head}>
          <View style={styles.shrinks}>
            <Line line={first} {...look} />
          </View>
          <Line line={beside} {...look} />
        </View>
      ) : null}
      {(beside ? others : lines).map((line) => (
        <Line key={line.kind + line.text} line={line} {...look} />
      ))}
    </>
  );
  return onPress ? (
    <Touchable label={label} onPress={onPress} style={style}>
      {contents}
    </Touchable>
  ) : (
    <View accessible role="group" aria-label={label} style={style}>
      {contents}
    </View>
  );
}

const edgesOf = ({ place, count }: Column): ViewStyle => ({
  left: `${(100 * place) / count}%`,
  right: `${100 - (100 * (place + 1)) / count}%`,
});

/** `isTiny` is for a class of ten minutes, whose box would show but half of the usual letters. */
function Line({ line, isPast, isTiny }: { line: BoxLine; isPast: boolean; isTiny: boolean }) {
  const isRow = Boolean(line.aside || line.isUnlimited);
  const write = (text: string) => (
    <Text
      variant="tag"
      numberOfLines={1}
      // The box is as high as its minutes, whatever the size of the phone's letters.
      allowFontScaling={false}
      style={[
        styles.text,
        isRow && styles.inRow,
        faces[line.kind],
        isTiny && styles.tiny,
        isPast && line.kind !== 'subject' && styles.past,
      ]}
    >
      {text}
    </Text>
  );
  // Every swipe builds these anew, so a plain line gets no view around it.
  if (!isRow) return write(line.text);
  return (
    <View style={styles.line}>
      {write(line.text)}
      {line.aside ? <View style={styles.dot} /> : null}
      {line.aside ? write(line.aside) : null}
      {line.isUnlimited ? (
        <View style={styles.unlimited}>
          <Icon name="infinity" size={16} color={Theme.DARK_TXT_COLOR} />
        </View>
      ) : null}
    </View>
  );
}

const bold = { fontFamily: Fonts.medium, fontSize: Theme.FONT_SIZE_SMALL, lineHeight: 14 };
const faces = StyleSheet.create({
  bold,
  subject: bold,
  smallBold: { ...bold, fontSize: Theme.FONT_SIZE_BADGE },
  plain: {},
  times: {},
});

const styles = StyleSheet.create({
  box: {
    position: 'absolute',
    left: 0,
    right: 0,
    gap: 2,
    paddingTop: 4,
    paddingHorizontal: Theme.SPACE_MEDIUM,
    overflow: 'hidden',
    borderRadius: 5,
    // Parts two classes that follow one another.
    borderBottomWidth: 1,
    borderBottomColor: Theme.WHITE_COLOR,
  },
  inset: { marginLeft: 2 },
  low: { gap: 0, paddingTop: 1 },
  head: { flexDirection: 'row', alignItems: 'center', gap: Theme.SPACE_MEDIUM },
  line: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  shrinks: { flex: 1 },
  text: { flexShrink: 0, lineHeight: 12, letterSpacing: 0.5 },
  inRow: { flexShrink: 1 },
  tiny: { fontSize: 8, lineHeight: 8 },
  past: { color: Palette.pastClassText },
  dot: { width: 3, height: 3, borderRadius: 2, backgroundColor: Theme.DARK_TXT_COLOR },
  unlimited: { height: 12, marginLeft: 'auto', justifyContent: 'center' },
});
