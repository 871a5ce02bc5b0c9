import { layout, Text } from '@/widgets';
import { NumberedPoints, type Point, TestimonialRow, VideoBlock } from '@/widgets/partnership/explainerParts';
import { StepTitle } from '../onboarding/StepTitle';

type Props = { video: string; points: Point[]; showsEarnings: boolean; closingLine: string };

/** Stands in a `FormPage`. */
export function PartnershipExplainer({ video, points, showsEarnings, closingLine }: Props) {
  return (
    <>
      <StepTitle>How Brivolo Partnership works?</StepTitle>
      {showsEarnings ? (
        <Text variant="body" tone="muted" style={layout.centred}>
          Top Tutors earn ₹45,000 to ₹1,50,000 per month, depending on their profile, availability and student
          experience. To understand Brivolo Partnership, read this carefully.
        </Text>
      ) : null}
      <VideoBlock video={video} label="How Partnership Works?" />
      <NumberedPoints points={points} />
      <TestimonialRow />
      <Text variant="body" style={layout.centred}>
        {closingLine}
      </Text>
    </>
  );
}
