import type { ComponentProps } from 'react';
import { useCloseScreen } from '@/services/navigation/screenHooks';
import { StepFrame } from '../../onboarding/StepFrame';

type Props = ComponentProps<typeof StepFrame> & { fromDashboard: boolean | undefined };

/** A provider who came from the dashboard has a way back, and need not log out. */
export function ApplicationFrame({ fromDashboard, ...frame }: Props) {
  const close = useCloseScreen();
  return <StepFrame {...frame} wayOut={fromDashboard ? { label: 'Go back', onPress: close } : undefined} />;
}
