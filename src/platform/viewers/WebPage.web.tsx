import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react';
import { Theme } from '@/theme';
import { hasPage } from '../pretend/browserStorage';
import { isWebAddress, mayLoad, type WebPageProps } from './pageRules';

/** A browser tells nothing of a foreign frame, so the local marketplace's pages say where they are and go. */
type PageMessage = { asks?: unknown; shows?: unknown };

export function WebPage(props: WebPageProps): ReactNode {
  const { url, title, runsScripts = false, onNavigate } = props;
  const frame = useRef<HTMLIFrameElement>(null);
  const allowed = useRef<string>(undefined);
  const [refusedFor, setRefusedFor] = useState<string>();

  const hear = useEffectEvent(({ source, data }: MessageEvent<PageMessage | null>) => {
    const page = frame.current?.contentWindow;
    if (!page || source !== page) return;
    if (typeof data?.asks === 'string' && mayLoad(data.asks, props)) {
      allowed.current = data.asks;
      page.postMessage('go on', '*');
    } else if (typeof data?.shows === 'string') {
      // A redirect is heard of only when it has happened, and then all that is left is not to show it.
      if (data.shows === allowed.current || mayLoad(data.shows, props)) onNavigate?.(data.shows);
      else setRefusedFor(url);
    }
  });

  useEffect(() => {
    if (!hasPage) return;
    const listener = (event: MessageEvent) => hear(event);
    window.addEventListener('message', listener);
    return () => window.removeEventListener('message', listener);
  }, []);

  if (!isWebAddress(url) || refusedFor === url) return null;
  return (
    <iframe
      ref={frame}
      src={url}
      title={title}
      sandbox={runsScripts ? 'allow-scripts allow-forms' : ''}
      // The course videos' service asks who shows it.
      referrerPolicy={runsScripts ? 'origin' : 'no-referrer'}
      style={{ flex: 1, width: '100%', minHeight: 0, border: 0, background: Theme.WHITE_COLOR }}
    />
  );
}
