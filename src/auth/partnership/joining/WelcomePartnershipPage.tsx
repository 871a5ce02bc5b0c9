import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { NavigationService } from '@/services/navigation/NavigationService';
import { useIsInFront } from '@/services/navigation/screenHooks';
import { Button, FormPage, layout, Text, TextBigBolder } from '@/widgets';
import { NumberedPoints, VideoBlock } from '@/widgets/partnership/explainerParts';
import { joinPartnership } from '../api';
import { PARTNER_BENEFITS } from '../points';

export function WelcomePartnershipPage() {
  const isInFront = useIsInFront();
  const [join, isJoining] = useSubmitOnce(async () => {
    await joinPartnership();
    if (isInFront()) NavigationService.replace('InitialAvailability');
  });

  return (
    <FormPage>
      <TextBigBolder role="heading">Welcome to Brivolo Partnership!</TextBigBolder>
      <Text variant="body" tone="muted" style={layout.centred}>
        You are now a Tutor Partner and ready to enjoy the following benefits:
      </Text>
      <VideoBlock
        video="howBrivoloWorks/How_Brivolo_Partnership_works.mp4"
        label="Learn more about Tutor Partnership"
      />
      <NumberedPoints points={PARTNER_BENEFITS} />
      <Text variant="body" style={layout.centred}>
        Let us together create amazing learning experiences for our Students!
      </Text>
      <Button isSubmitting={isJoining} onPress={join}>
        Continue
      </Button>
    </FormPage>
  );
}
