import type { ComponentProps } from 'react';
import { NavigationService } from '@/services/navigation/NavigationService';
import { useCloseScreen } from '@/services/navigation/screenHooks';
import { StepFrame } from '../../onboarding/StepFrame';

/** Above home the header has neither an arrow nor "Logout". */
export function ApplicationFrame(frame: ComponentProps<typeof StepFrame>) {
  const close = useCloseScreen();
  const wayOut = NavigationService.isHomeOpen() ? { label: 'Go back', onPress: close } : undefined;
  return <StepFrame {...frame} wayOut={wayOut} />;
}
