import { View } from 'react-native';
import type { ScreenProps } from '@/services/navigation/routes';
import { useHeader } from '@/services/navigation/screenHooks';
import { FormPage, Text, TextBolder } from '@/widgets';

export function PlanDescriptionPage({ params }: ScreenProps<'PlanDescriptionPage'>) {
  const { planName, planType = '', getPlanDescription } = params;
  useHeader({ title: planName });
  return (
    <FormPage>
      {getPlanDescription?.(planType).map(({ heading, description }) => (
        <View key={heading}>
          <TextBolder role="heading">{heading}</TextBolder>
          <Text variant="body" tone="muted">
            {description}
          </Text>
        </View>
      ))}
    </FormPage>
  );
}
