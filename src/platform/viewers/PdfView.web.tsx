import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { Theme } from '@/theme';
import { hasPage } from '../pretend/browserStorage';
import type { PdfViewProps } from './PdfView';

export function PdfView({ url, title, firstPageOnly = false, onError }: PdfViewProps): ReactNode {
  const [copy, setCopy] = useState<{ of: string; address: string }>();
  const fail = useEffectEvent((error: unknown) => onError?.(error));

  useEffect(() => {
    if (!hasPage) return;
    const leaving = new AbortController();
    const address = copyAsPdf(url, leaving.signal);
    address.then(
      (address) => leaving.signal.aborted || setCopy({ of: url, address }),
      (error) => leaving.signal.aborted || fail(error),
    );
    return () => {
      leaving.abort();
      address.then(URL.revokeObjectURL, () => 'there is no copy');
    };
  }, [url]);

  if (copy?.of !== url) return null;
  if (!navigator.pdfViewerEnabled) {
    return (
      <p
        role="document"
        aria-label={title}
        style={{ margin: 'auto', color: Theme.MEDIUM_TXT_COLOR, textAlign: 'center' }}
      >
        {firstPageOnly ? 'PDF' : 'This browser has no PDF viewer.'}
      </p>
    );
  }
  return (
    <iframe
      src={`${copy.address}#toolbar=0&view=${firstPageOnly ? 'Fit' : 'FitH'}`}
      title={title}
      inert={firstPageOnly}
      style={{ flex: 1, width: '100%', minHeight: 0, border: 0 }}
    />
  );
}

/** No PDF viewer runs in a sandboxed frame. The copy's fixed type keeps a disguised web page from running. */
async function copyAsPdf(url: string, signal: AbortSignal) {
  const reply = await fetch(url, { signal });
  const content = await reply.blob();
  const isPdf = reply.ok && (await content.slice(0, 1024).text()).includes('%PDF-');
  if (!isPdf) throw new Error('The file is no PDF');
  return URL.createObjectURL(new Blob([content], { type: 'application/pdf' }));
}
