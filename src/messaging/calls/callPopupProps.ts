import type { Id } from '../routes';
import type { VirtualNumberReply, VirtualNumberRequest } from './api';

/** What the screen that shows the popup adds to the server's reply. */
export type CallPopupHost = Pick<VirtualNumberRequest, 'messageId' | 'index'> & {
  /** The student's member id. */
  callMember?: Id | null;
  enquiryId?: Id | null;
  /** The name of the person called, whatever the word says. */
  providerName?: string | null;
  isStudent?: boolean;
  openMessageScreen?: () => void;
  /** Shows the next steps under the number. */
  showIHaveCalledOption?: boolean;
  goToDemoSlotBookingScreen?: () => void;
  goToRequestPayment?: () => void;
  /** Without it there is no "Report an issue". */
  showReportInaccurateIfCondtionSatisfies?: () => void;
  /** The popup follows the provider's first response to the enquiry. */
  virtualPopFirstTime?: boolean;
};

export type VirtualCallPopupProps = VirtualNumberReply &
  CallPopupHost & {
    /** A card in the page in the place of a modal. */
    newEquiryPage?: boolean;
    togglePopup?: (visible: boolean) => void;
  };

/** Whatever leaves the popup closes it first. */
export const afterClosing =
  ({ togglePopup }: VirtualCallPopupProps, action: (() => void) | undefined) =>
  () => {
    togglePopup?.(false);
    action?.();
  };
