import type { RouteName } from '@/services/navigation/routes';
import type { Doors } from '../e2e/harness/doors';
import { leaveStepsOpen } from '../e2e/harness/openSteps';
import { filledClassRoutes } from './filledClassRoutes';
import { filledLiveRoutes } from './filledLiveRoutes';
import { filledStudentRoutes } from './filledStudentRoutes';
import { tables } from './tables';

/** The account for which the sweep draws the routes. */
export const SWEEPER = 'partner';

/** The parameters with which a route is drawn filled. One that is not listed is opened without any. */
export async function filledRoutes(marketplace: Doors): Promise<Partial<Record<RouteName, object>>> {
  leaveStepsOpen(marketplace, SWEEPER);
  type Chat = { seekerMemberId: number; enquiryId: number };
  const [, chat] = await marketplace.door<Chat[]>(`GET /dev/chats?account=${SWEEPER}`);
  const world = marketplace.state();
  type Row = { status: string; attendeeId: number | null };
  const rows = await marketplace.door<Row[]>(`GET /dev/enquiries?account=${SWEEPER}`);
  const hired = rows.find(({ status }) => status === 'HIRED');
  const enquiry = { enquiryId: chat?.enquiryId };
  const video = { url: `${marketplace.url}/sample-media/howBrivoloWorks/intro.mp4` };

  return {
    ...(await filledClassRoutes(marketplace, SWEEPER)),
    ...filledStudentRoutes(marketplace, SWEEPER),
    ...filledLiveRoutes(marketplace, SWEEPER),
    ConnectingCall: { callMember: chat?.seekerMemberId, providerName: 'Asha' },
    VirtualCallScreen: { ...enquiry, memberId: chat?.seekerMemberId },
    CompleteSteps: enquiry,
    ContactedMessageBoxPage: enquiry,
    EditIntroVideo: { item: { introVideo: { id: 1, url: 'video/intro.mp4' } } },
    EnquiryConvertedOrNotPage: { enquiryItem: { enqId: chat?.enquiryId } },
    EnquiryDetailPage: enquiry,
    EnquiryMessageView: { ...enquiry, seekerMemberId: chat?.seekerMemberId },
    EnquiryNotConvertedPage: enquiry,
    HiredMessageBoxPage: { attendeeId: hired?.attendeeId },
    FileViewer: {
      item: { contentType: 'audio/mpeg' },
      url: `${marketplace.url}/sample-media/call-recording.mp3`,
      canDownload: true,
    },
    MediaViewer: { uri: `${marketplace.url}/help/safety`, header: 'Safety' },
    NewBatchMessageScreen: { batchId: tables.groups.of(world, world.accounts.named(SWEEPER))[0]?.id },
    ShareContentScreen: { files: [{ text: 'Please revise chapter 4.' }] },
    StudentMessageScreen: {
      enquiryItem: { attendeeId: tables.enrolledStudents(world, world.accounts.named(SWEEPER)).at(-1)?.id },
    },
    FullScreenVideoView: video,
    IdentityDocument: { profilePhotoUploaded: true },
    NewMessageScreen: { seekerMemberId: chat?.seekerMemberId },
    OrderSummaryForUpgrade: { pricingPlanId: 112, planType: 'UPGRADE', promoCode: 'SAVE100' },
    OrderSummaryPage: { pricingPlanId: 112 },
    PaymentCompletedPage: { transactionId: tables.orders.of(world, world.accounts.named(SWEEPER))[0]?.id },
    ReportInaccuratePage: enquiry,
    SendProposalPage: { needId: Number(chat?.enquiryId) + tables.NEED_ID_OFFSET, branchId: 1 },
    SendRequestPaymentPage: enquiry,
    SlotSelectionScreen: {
      ...enquiry,
      enquiryHeader: { name: 'Asha', seekerMemberId: chat?.seekerMemberId },
    },
    TransactionEnquiryPage: enquiry,
    VideoPlayer: video,
  };
}
