import { loadVirtualNumber, VirtualCallPopup } from '@/messaging';
import { useLoaded } from '@/services/hooks/useLoaded';
import type { ScreenProps } from '@/services/navigation/routes';
import { useCloseScreen } from '@/services/navigation/screenHooks';
import { LoadFrame } from '@/widgets';

/** Calls back a student whose call was missed. The notification does not tell the name. */
export function VirtualCallScreen({ params: { memberId, enquiryId } }: ScreenProps<'VirtualCallScreen'>) {
  const close = useCloseScreen();
  const student = { callMember: memberId, enquiryId };
  const { data, status, message, reload } = useLoaded(() => loadVirtualNumber(student));
  return (
    <LoadFrame
      status={status}
      message={message}
      onRetry={reload}
      wayOut={{ label: 'Go back', onPress: close }}
    >
      <VirtualCallPopup
        {...data}
        {...student}
        providerName="A"
        showIHaveCalledOption={false}
        togglePopup={close}
      />
    </LoadFrame>
  );
}
