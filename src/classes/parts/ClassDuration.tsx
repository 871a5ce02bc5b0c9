import { View } from 'react-native';
import { InfoPopover, layout, Text, TextBolder } from '@/widgets';

type Props = {
  hours: number | undefined;
  /** Given in a claim, which also says whether the class was a paid or a free one. */
  isPaid?: boolean;
};

/** The hours that a class counts for in the fees. */
export function ClassDuration({ hours, isPaid }: Props) {
  const count = hours ?? '';
  const isClaim = isPaid !== undefined;
  const value = isClaim ? `${count} Hour - ${isPaid ? 'Paid' : 'Free'}` : `${count} hour`;
  const kind = isClaim ? `${isPaid ? 'paid' : 'free'} class` : 'class';
  return (
    <View style={layout.wrappingRow}>
      <TextBolder variant="body">Class Duration</TextBolder>
      <InfoPopover
        label={`Class Duration, ${value}`}
        icon="question"
        text={`This Class is counted as ${count} hour ${kind} when accounting for the class payments.`}
      >
        <Text variant="body" tone="muted">
          {value}
        </Text>
      </InfoPopover>
    </View>
  );
}
