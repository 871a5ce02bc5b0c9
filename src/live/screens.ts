export { MarkAttendanceView } from './attendance/MarkAttendanceView';
export { ConnectingCall } from './calls/ConnectingCall';
export { VirtualCallScreen } from './calls/VirtualCallScreen';
export { ClaimPaidClass } from './claim/ClaimPaidClass';
export { ZoomClassLauncher } from './launcher/ZoomClassLauncher';
export { RecordingsChat } from './recordings/RecordingsChat';
export { RecordingsView } from './recordings/RecordingsView';
export { ClassSummary } from './summary/ClassSummary';
