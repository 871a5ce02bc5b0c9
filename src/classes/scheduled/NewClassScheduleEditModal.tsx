import { useState } from 'react';
import { View } from 'react-native';
import { useLoaded } from '@/services/hooks/useLoaded';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import type { ScreenProps } from '@/services/navigation/routes';
import { useCloseScreen } from '@/services/navigation/screenHooks';
import { useNews } from '@/services/news';
import { useShowsClass } from '@/services/video-class/classInFront';
import { LoadFrame, layout, TopBar } from '@/widgets';
import { useFormChoices } from '../form/useClassForm';
import { loadClassDetails } from './api';
import { ClassView } from './ClassView';
import { EditClassView } from './EditClassView';

/** One scheduled class: its view, and from "Edit this class" on its form. */
export function NewClassScheduleEditModal({
  params: { courseSessionId = '', startTime = '', ...others },
}: ScreenProps<'NewClassScheduleEditModal'>) {
  const params = { ...others, courseSessionId, startTime };
  const close = useCloseScreen();
  useShowsClass(courseSessionId);
  const [isEditing, setEditing] = useState(false);
  const {
    data: details,
    status,
    message,
    reload,
    refresh,
  } = useNews(
    useLoaded(() => loadClassDetails(courseSessionId, startTime)),
    isEditing ? 'no news' : 'all news',
  );
  const choices = useFormChoices();
  // Somebody else may have moved the class since it was loaded, and the form would move it back.
  const [edit, isOpeningForm] = useSubmitOnce(async () => setEditing(await refresh()));

  if (!details) {
    return (
      <View style={layout.screen}>
        <TopBar onClose={close} />
        <LoadFrame status={status} message={message} onRetry={reload} />
      </View>
    );
  }
  if (isEditing && details.emptyGroups)
    return <EditClassView params={params} details={details} choices={choices} reload={reload} />;
  return (
    <ClassView
      params={params}
      details={details}
      timeZoneShort={choices.timezone.data?.timeZoneShort}
      onEdit={edit}
      isOpeningForm={isOpeningForm}
    />
  );
}
