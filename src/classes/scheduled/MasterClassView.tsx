import { View } from 'react-native';
import { openShareSheet } from '@/platform/outside/otherApps';
import { clockText } from '@/services/dates/DateUtils';
import { useLoaded } from '@/services/hooks/useLoaded';
import { openUrl } from '@/services/links/InAppBrowser';
import { inBackground } from '@/services/log';
import { navigate } from '@/services/navigation/NavigationService';
import type { ScreenProps } from '@/services/navigation/routes';
import { useCloseScreen } from '@/services/navigation/screenHooks';
import {
  Button,
  FormFooter,
  FormPage,
  IconLink,
  LinkText,
  LoadFrame,
  layout,
  TextBolder,
  TopBar,
} from '@/widgets';
import { classDay } from '../classTexts';
import { loadHeldClass } from '../held/api';
import { ClassFacts } from '../parts/ClassFacts';
import type { MasterClassEvent } from '../routes';
import { loadClassDetails } from './api';
import { ClassCountdown, launchClassAt, useClassStart } from './classStart';

const NO_EVENT: MasterClassEvent = { courseSessionId: '', date: '', startTime: '', endTime: '' };

/** A free class that is open to all. One that is still to come shows at once, from the calendar's record. */
export function MasterClassView({
  params: { event = NO_EVENT, isPastClass },
}: ScreenProps<'MasterClassView'>) {
  const { courseSessionId, categoryName, attendeeCount } = event;
  const close = useCloseScreen();
  const start = useClassStart(event);
  const { data, status, message, reload } = useLoaded(async () => {
    const details = await loadClassDetails(courseSessionId, event.startTime);
    const held = isPastClass ? await loadHeldClass(courseSessionId) : undefined;
    return { ...details, wasConducted: held && Boolean(held.classConducted) };
  });
  const { courseLink, wasConducted } = data ?? {};
  const recordingUrl = data?.event.recordingUrl || event.recordingUrl;
  const pastStatus = data ? (wasConducted ? 'Conducted' : 'Not Conducted') : '';
  const times = `${clockText(event.startTime, 'hh:mma')} - ${clockText(event.endTime, 'hh:mma')}`;
  const share = () => courseLink && inBackground(openShareSheet({ message: courseLink }), 'Sharing a class');

  function launch() {
    close();
    launchClassAt(data?.classUrl, courseSessionId);
  }

  return (
    <View style={layout.screen}>
      <TopBar
        title={`Master Class ${isPastClass ? pastStatus : 'Scheduled'}`}
        wasConducted={wasConducted}
        onClose={close}
      />
      <LoadFrame status={isPastClass ? status : 'ready'} message={message} onRetry={reload}>
        <FormPage>
          <ClassFacts
            course={categoryName}
            day={classDay(event.date)}
            times={[times, `${event.duration ?? ''} hour`]}
          />
          {isPastClass ? null : (
            <View>
              <TextBolder variant="body">Promote this class in your network</TextBolder>
              <IconLink icon="share" disabled={!courseLink} onPress={share}>
                Share
              </IconLink>
            </View>
          )}
          <View style={layout.atStart}>
            <TextBolder variant="body">Total Students</TextBolder>
            <LinkText onPress={() => openUrl(`/course2/masterClassStudentList?courseId=${event.courseId}`)}>
              {isPastClass
                ? `${data?.event.studentsAttended ?? 0} out of ${attendeeCount ?? 0} attended`
                : `${attendeeCount ?? 0} Registered`}
            </LinkText>
          </View>
          {recordingUrl ? (
            <IconLink
              icon="play-circle"
              onPress={() => navigate('RecordingsView', { courseTitle: categoryName, recordingUrl })}
            >
              Play Recording
            </IconLink>
          ) : null}
          {isPastClass || start.seconds < 0 ? null : <ClassCountdown start={start} />}
          {!isPastClass && start.canLaunch ? (
            <FormFooter>
              <Button onPress={launch}>Launch Class</Button>
            </FormFooter>
          ) : null}
        </FormPage>
      </LoadFrame>
    </View>
  );
}
