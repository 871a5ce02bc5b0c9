import { StyleSheet, View } from 'react-native';
import { sendEmailViaEmailApp } from '@/services/contactApps';
import type { RouteParams } from '@/services/navigation/routes';
import { useCloseScreen } from '@/services/navigation/screenHooks';
import { settings } from '@/services/settings';
import { Theme } from '@/theme';
import {
  Button,
  FormFooter,
  FormPage,
  IconLink,
  InfoPopover,
  Labelled,
  layout,
  NoticeStrip,
  Text,
  TopBar,
  WhiteButton,
} from '@/widgets';
import { openVideo } from '@/widgets/video/openVideo';
import { classDay } from '../classTexts';
import type { ClassForm } from '../form/classForm';
import { NO_REPEAT, repeatLabel } from '../form/repeat';
import { ClassDuration } from '../parts/ClassDuration';
import { ClassFacts } from '../parts/ClassFacts';
import type { ClassDetails } from './api';
import { ClassCountdown, launchClassAt, useClassStart } from './classStart';
import { InvitedList } from './InvitedList';
import { formOf } from './scheduledClass';

const USUAL_DEMO_MINUTES = 50;

type Props = {
  params: RouteParams['NewClassScheduleEditModal'];
  details: ClassDetails;
  timeZoneShort: string | undefined;
  onEdit: () => void;
  isOpeningForm: boolean;
};

/** A class that is still to come. */
export function ClassView({ params, details, timeZoneShort = '', onEdit, isOpeningForm }: Props) {
  const { event } = details;
  const isDemo = Boolean(event.trailClass);
  const saved = formOf(details);
  const close = useCloseScreen();
  const start = useClassStart(event);

  function launch() {
    close();
    launchClassAt(details.classUrl, params.courseSessionId);
  }

  return (
    <View style={layout.screen}>
      <TopBar title={isDemo ? 'Demo Class Booked' : 'Class Scheduled'} onClose={close} />
      <FormPage contentContainerStyle={styles.page}>
        {params.lacksChanges ? (
          <NoticeStrip kind="trouble" role="alert">
            This class was saved without your last changes. Press "Edit this class" to make them.
          </NoticeStrip>
        ) : null}
        {params.isResult ? (
          <NoticeStrip kind="info">
            Each student has been notified to join the class. You can also share the invite link with each
            student.
          </NoticeStrip>
        ) : null}
        <View>
          <ClassFacts
            course={saved.invitees[0]?.courseName}
            attributes={isDemo ? details.sessionAttributeString : undefined}
            day={classDay(event.date)}
            times={[
              `${saved.startTime} ${timeZoneShort}`.trim(),
              event.duration !== undefined && `${event.duration} mins`,
            ]}
          >
            {(event.duration ?? USUAL_DEMO_MINUTES) < USUAL_DEMO_MINUTES ? <ShortSlotNote /> : null}
          </ClassFacts>
          {isDemo ? null : <ClassDuration hours={details.hours} />}
        </View>
        <ClassSettings saved={saved} isDemo={isDemo} />
        <InvitedList invitees={saved.invitees} isDemo={isDemo} />
        <ClassCountdown start={start} />
        {isDemo ? (
          <IconLink icon="play-circle" onPress={watchDemoHelp}>
            Learn how to manage demos
          </IconLink>
        ) : null}
        {start.canLaunch || !isDemo ? (
          <FormFooter>
            <View style={layout.buttons}>
              {start.canLaunch ? (
                <Button onPress={launch} containerStyle={layout.button}>
                  Launch Class
                </Button>
              ) : null}
              {isDemo ? null : (
                <WhiteButton onPress={onEdit} isSubmitting={isOpeningForm} containerStyle={layout.button}>
                  Edit this class
                </WhiteButton>
              )}
            </View>
          </FormFooter>
        ) : null}
      </FormPage>
    </View>
  );
}

function ClassSettings({ saved, isDemo }: { saved: ClassForm; isDemo: boolean }) {
  const facts = [
    { label: 'Repeat', value: !isDemo && (saved.repeats ? repeatLabel(saved.rule) : NO_REPEAT) },
    { label: 'Allow any Student to Join', value: saved.isUnlimited ? 'Yes' : 'No' },
    { label: 'Class Title', value: saved.title },
    { label: 'Total students including my students', value: saved.isUnlimited && saved.maxStudents },
    { label: 'Class Description', value: saved.isUnlimited && saved.description, lines: 3 },
  ];
  return facts.map(({ label, value, lines }) =>
    value ? (
      <Labelled key={label} label={label}>
        <Text variant="body" tone="muted" numberOfLines={lines}>
          {value}
        </Text>
      </Labelled>
    ) : null,
  );
}

function ShortSlotNote() {
  const address = settings.SUPPORT_EMAIL;
  return (
    <InfoPopover
      label="About short demo slots"
      icon="question"
      text="We are experimenting with 30min demo slots to save your time. If you have any feedback, please share it with"
      link={{
        label: address,
        onPress: () => sendEmailViaEmailApp(address, 'REGARDING PROFILE ACTIVATION', 'Write Here'),
      }}
    />
  );
}

const watchDemoHelp = () => openVideo('howBrivoloWorks/Chapter_3_Lesson_1.mp4');

const styles = StyleSheet.create({ page: { gap: Theme.SPACE_LARGE } });
