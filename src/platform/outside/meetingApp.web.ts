import { changeSettings, phoneState, record } from '../pretend/phoneState';
import { askOnSheet } from '../pretend/sheet';
import type { Meeting, MeetingEnd, SetUpFailure } from './meetingApp';

export async function isReadyForMeetings(waiting: string): Promise<boolean> {
  const isReady = phoneState().meetingSetUp === 'done';
  if (!isReady) changeSettings({ autoLaunch: waiting });
  return isReady;
}

export async function setUpMeetings(): Promise<SetUpFailure | undefined> {
  const { meetingSetUp } = phoneState();
  if (meetingSetUp !== 'done' && meetingSetUp !== 'due') return meetingSetUp;
  changeSettings({ meetingSetUp: 'done' });
  return undefined;
}

export async function openMeeting(
  { name, userName, sdkToken }: Meeting,
  onEnd: (end: MeetingEnd) => void,
): Promise<void> {
  const title = 'Meeting room';
  const lines = [`Meeting ${name}`, `Joining as ${userName || 'a guest'}`];
  const answer = await askOnSheet({
    title,
    lines,
    answers: ['Join', 'Fail to join'],
    onBack: 'Fail to join',
  });
  if (answer !== 'Join') throw new Error('The meeting could not be joined');

  record('joined meeting', name, { userName, isSigned: Boolean(sdkToken) });
  changeSettings({ autoLaunch: '' });
  void askOnSheet({
    title,
    lines: [`Meeting ${name}`, 'The meeting is on.'],
    answers: ['Leave', 'Lose the connection'],
    onBack: 'Leave',
  }).then((end) => onEnd(end === 'Leave' ? {} : { error: 'The connection was lost' }));
}
