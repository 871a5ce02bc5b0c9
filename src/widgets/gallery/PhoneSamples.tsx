import { useEffect, useRef, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { type PickedFile, type PickRequest, pickFiles } from '@/platform/files/pickers';
import { openPaymentSheet } from '@/platform/outside/paymentSheet';
import { requestCalendarAccess, saveEvent } from '@/platform/outside/phoneCalendar';
import { downloadFile } from '@/platform/storage/transfer';
import { PdfView } from '@/platform/viewers/PdfView';
import { WebPage } from '@/platform/viewers/WebPage';
import { clock } from '@/services/clock';
import { ApiEndpoints } from '@/services/network/ApiEndpoints';
import { hasOrigin, serverAddress } from '@/services/network/SafeLink';
import { filePart, RNFetchBlobCreateRequest } from '@/services/network/transfers';
import { settings } from '@/services/settings';
import { videoClass } from '@/services/video-class/videoClass';
import { Theme } from '@/theme';
import { Input, WhiteButton } from '..';
import { Sample } from './Sample';

const PICKERS: Record<string, PickRequest> = {
  'Take a photo': { from: 'camera', kind: 'photo', longestSide: 640 },
  'Record a video': { from: 'camera', kind: 'video' },
  'Square photo': { from: 'gallery', kind: 'photo', cropSquare: true, longestSide: 640 },
  Documents: { from: 'documents', kind: 'any', multiple: true },
};

export function FileSamples() {
  const [files, setFiles] = useState<PickedFile[]>([]);
  const [picked, setPicked] = useState('');
  const [sent, setSent] = useState('');
  const running = useRef<AbortController>(undefined);

  async function pick(request: PickRequest) {
    const result = await pickFiles(request);
    if (result.outcome === 'picked') setFiles(result.files);
    setPicked(result.outcome === 'picked' ? result.files.map(({ name }) => name).join(', ') : result.outcome);
  }

  function upload() {
    running.current = new AbortController();
    const url = ApiEndpoints.FILE_UPLOAD_API;
    RNFetchBlobCreateRequest(
      url,
      'POST',
      files.map((file) => filePart('file', file)),
      {
        signal: running.current.signal,
        onProgress: (done, total) => setSent(`${Math.round((done * 100) / total)} %`),
      },
    ).then(
      (reply) => setSent(reply ? 'uploaded' : 'not taken'),
      (error: Error) => setSent(error.message),
    );
  }

  return (
    <>
      <Sample name="pickFiles" reported={picked}>
        {Object.entries(PICKERS).map(([label, request]) => (
          <WhiteButton key={label} onPress={() => pick(request)}>
            {label}
          </WhiteButton>
        ))}
        {files[0]?.type.startsWith('image/') && (
          <Image source={{ uri: files[0].uri }} resizeMode="contain" style={styles.photo} />
        )}
      </Sample>
      <Sample name="RNFetchBlobCreateRequest" reported={sent}>
        <WhiteButton onPress={upload}>Upload</WhiteButton>
        <WhiteButton onPress={() => running.current?.abort()}>Stop</WhiteButton>
      </Sample>
    </>
  );
}

export function ViewerSamples() {
  const [url, setUrl] = useState(serverAddress('contact'));
  const [viewer, setViewer] = useState<'page' | 'file' | 'PDF'>();
  const [reported, setReported] = useState('');

  function mayOpen(address: string) {
    const isOurs = hasOrigin(address, settings.SERVER_BASE_URL);
    if (!isOurs) setReported(`refused ${address}`);
    return isOurs;
  }

  function save() {
    const download = {
      url,
      headers: {},
      fileName: 'R&D #2.pdf',
      mimeType: 'application/pdf',
      description: '',
    };
    downloadFile(download).catch(() => setReported('not saved'));
  }

  return (
    <Sample name="WebPage, PdfView, downloadFile" reported={reported}>
      <Input accessibilityLabel="Address" value={url} onChangeText={setUrl} />
      {(['page', 'file', 'PDF'] as const).map((kind) => (
        <WhiteButton key={kind} onPress={() => setViewer(kind)}>{`Show as a ${kind}`}</WhiteButton>
      ))}
      <WhiteButton onPress={save}>Download</WhiteButton>
      <View style={styles.viewer}>
        {viewer === 'page' && (
          <WebPage
            url={url}
            title="Page"
            runsScripts
            mayOpen={mayOpen}
            onNavigate={(address) => setReported(new URL(address).pathname)}
          />
        )}
        {viewer === 'file' && <WebPage url={url} title="File" />}
        {viewer === 'PDF' && <PdfView url={url} title="PDF" onError={() => setReported('no PDF')} />}
      </View>
    </Sample>
  );
}

export function OutsideSamples() {
  const [paid, setPaid] = useState('');
  const [met, setMet] = useState('');
  const [copied, setCopied] = useState('');
  useEffect(() => videoClass.onEvent((event) => setMet(Object.values(event).join(' '))), []);

  async function pay() {
    const order = { order_id: 'order_sample', amount: 59_000, currency: 'INR', description: '100 coins' };
    const options = {
      ...order,
      key: settings.RAZOR_PAY_KEY,
      name: 'Brivolo',
      external: { wallets: ['paytm'] },
    };
    setPaid(JSON.stringify(await openPaymentSheet(options, settings.SERVER_BASE_URL)));
  }

  async function join() {
    if (!(await videoClass.getSDKDownloaded('1'))) return videoClass.startDownloadingZoomSDK();
    await videoClass
      .joinMeeting('812 3456 7890', 'Meera', 'sample-token')
      .catch((error) => setMet(error.message));
  }

  async function copyClass() {
    const access = await requestCalendarAccess();
    if (access === 'authorized') {
      const now = clock.date().toISOString();
      const url = settings.MEETING_URL;
      await saveEvent({ title: 'Guitar', startDate: now, endDate: now, url, alarmMinutesBefore: 10 });
    }
    setCopied(access);
  }

  return (
    <>
      <Sample name="openPaymentSheet" reported={paid}>
        <WhiteButton onPress={pay}>Buy coins</WhiteButton>
      </Sample>
      <Sample name="videoClass" reported={met}>
        <WhiteButton onPress={join}>Launch the class</WhiteButton>
      </Sample>
      <Sample name="phoneCalendar" reported={copied}>
        <WhiteButton onPress={copyClass}>Copy a class</WhiteButton>
      </Sample>
    </>
  );
}

const styles = StyleSheet.create({
  photo: { height: 160 },
  viewer: { height: 360, borderWidth: 1, borderColor: Theme.HAIRLINE_COLOR },
});
