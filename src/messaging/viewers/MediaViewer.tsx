import { WebPage } from '@/platform/viewers/WebPage';
import type { ScreenProps } from '@/services/navigation/routes';
import { useHeader } from '@/services/navigation/screenHooks';

/** One web page, whose links lead nowhere. */
export function MediaViewer({ params: { uri = '', header = '' } }: ScreenProps<'MediaViewer'>) {
  useHeader({ title: header });
  return <WebPage runsScripts url={uri} title={header} />;
}
