import { useLoaded } from '@/services/hooks/useLoaded';
import type { ScreenProps } from '@/services/navigation/routes';
import { useCloseScreen, useOnLeave } from '@/services/navigation/screenHooks';
import { useNews } from '@/services/news';
import { LoadFrame, TopBar } from '@/widgets';
import { loadSessionEvent } from './api';
import { ConductedClassBody } from './ConductedClassBody';

export function ConductedClassView({
  params: { sessionId = '', updateStateOnBack },
}: ScreenProps<'ConductedClassView'>) {
  const { data: event, status, message, reload } = useNews(useLoaded(() => loadSessionEvent(sessionId)));
  const close = useCloseScreen();
  // The attendance may have been changed, and the phone's Back leaves too.
  useOnLeave(() => updateStateOnBack?.());

  if (event) return <ConductedClassBody {...{ event, sessionId }} onClose={close} />;
  return (
    <>
      <TopBar onClose={close} />
      <LoadFrame status={status} message={message} onRetry={reload} />
    </>
  );
}
