import { useMemo, useState } from 'react';
import { View } from 'react-native';
import { useLoaded } from '@/services/hooks/useLoaded';
import { navigate } from '@/services/navigation/NavigationService';
import type { ScreenProps } from '@/services/navigation/routes';
import { useCloseScreen, useOnReturn } from '@/services/navigation/screenHooks';
import { useNews } from '@/services/news';
import { LoadFrame, layout, PillTabBar, TopBar } from '@/widgets';
import { archiveStudent, unarchiveStudent } from '@/widgets/students/archiveStudent';
import { ChatButton } from '@/widgets/students/ChatButton';
import { StudentContentTab } from '../content/StudentContentTab';
import { PageTitle } from '../parts/PageTitle';
import { StudentOptionsMenu } from '../parts/StudentOptionsMenu';
import { SwipedTabs } from '../parts/SwipedTabs';
import type { KnownStudent, PageStudent } from '../routes';
import { StudentScheduleTab } from '../schedule/StudentScheduleTab';
import { loadStudentDetails, type StudentDetails } from './api';
import { StudentInfoTab } from './StudentInfoTab';
import { useChatOpener } from './useChatOpener';

type Props = ScreenProps<'LiveStudentView'>;

const TAB_OF_ROUTE = new Map([
  ['Schedule', 'Schedule'],
  ['Content', 'Content'],
  ['Info', 'Info'],
  ['INFO_STUDENT', 'Info'],
]);

/** One student: their classes, their content, and who they are with their payments. */
export function LiveStudentView({ params: latest }: Props) {
  // Screens that return here know less of the student than the opener did. Only the tab is theirs to choose.
  const [params] = useState(latest);
  const wanted = useMemo(() => {
    const name = TAB_OF_ROUTE.get(latest.initialRoute ?? '');
    const { openAccTransfer, openPastClassTab } = latest;
    return name ? { name, openAccTransfer, openPastClassTab } : undefined;
  }, [latest]);
  const {
    data: details,
    status,
    message,
    reload,
  } = useNews(useLoaded(() => loadStudentDetails(params.enquiryItem?.attendeeId)));
  const close = useCloseScreen();
  useOnReturn(reload);

  const known = params.enquiryItem;
  if (details) return <LoadedStudent params={params} details={details} wanted={wanted} />;
  return (
    <View style={layout.screen}>
      <TopBar onBack={close}>
        <PageTitle name={known?.name ?? undefined} course={known?.category ?? undefined} />
      </TopBar>
      <LoadFrame status={status} message={message} onRetry={reload} />
    </View>
  );
}

type LoadedProps = Props & {
  details: StudentDetails;
  wanted: { name: string; openAccTransfer?: boolean; openPastClassTab?: boolean } | undefined;
};

function LoadedStudent({ params, details, wanted }: LoadedProps) {
  const student = useMemo(() => completed(params.enquiryItem, details), [params, details]);
  const chat = useChatOpener(student);
  const close = useCloseScreen();

  async function unarchive() {
    if (!(await unarchiveStudent(student.attendeeId))) return;
    close();
  }

  const buttons = (
    <>
      <ChatButton
        name={details.name}
        unreadCount={chat.wasOpened ? 0 : student.unreadMessageCount || details.unreadMessageCount}
        onPress={() => chat.open(details, !student.verificationPending)}
      />
      <StudentOptionsMenu
        isArchived={student.isArchived}
        studentEditAction={() =>
          navigate('EditStudentPage', { enquiryItem: student, updateStateOnBack: close })
        }
        archiveAction={() => archiveStudent(student.attendeeId, close)}
        unArchiveAction={unarchive}
      />
    </>
  );
  return (
    <View style={layout.screen}>
      <TopBar onBack={close} right={buttons}>
        <PageTitle name={details.name} course={details.categoryName} isClosed={details.isStudentDeleted} />
      </TopBar>
      <SwipedTabs
        wanted={wanted}
        tabBar={(bar) => <PillTabBar {...bar} />}
        pages={{
          Schedule: <StudentScheduleTab student={student} wanted={wanted} />,
          Content: <StudentContentTab student={student} />,
          Info: <StudentInfoTab student={student} details={details} chat={chat} wanted={wanted} />,
        }}
      />
      {chat.notice}
    </View>
  );
}

/** Some openers know no more than the student's id, and some call a student by the name of a brother or sister. */
function completed(known: KnownStudent | undefined, details: StudentDetails): PageStudent {
  return {
    ...known,
    attendeeId: known?.attendeeId ?? '',
    name: details.name ?? known?.name,
    category: details.categoryName ?? known?.category,
    imageUrl: details.imageUrl ?? known?.imageUrl,
    enquiryId: details.enquiryId ?? known?.enquiryId,
    isStudentDeletedOrClosed: details.isStudentDeleted || known?.isStudentDeletedOrClosed,
    verificationPending: details.platform === null,
  };
}
