import { View } from 'react-native';
import { InfoPopover, layout, Text, TextBolder } from '@/widgets';

type Props = {
  hours: number | undefined;
  /** Given in a claim, which also says whether the class was a paid or a free one. */
  isPaid?: boolean;
};

/** The hours that a class counts for in the fees. */
export function ClassDuration({ hours, isPaid }: Props) {
  if (hours === undefined) return null;
  const isClaim = isPaid !== undefined;
  const value = isClaim ? `${hours} Hour - ${isPaid ? 'Paid' : 'Free'}` : `${hours} hour`;
  const kind = isClaim ? `${isPaid ? 'paid' : 'free'} class` : 'class';
  return (
    <View style={layout.wrappingRow}>
      <TextBolder variant="body">Class Duration</TextBolder>
      <InfoPopover
        label={`Class Duration, ${value}`}
        icon="question"
        text={`This Class is counted as ${hours} hour ${kind} when accounting for the class payments.`}
      >
        <Text variant="body" tone="muted">
          {value}
        </Text>
      </InfoPopover>
    </View>
  );
}
