import { type FormEvent, type ReactNode, useEffect, useRef, useState } from 'react';
import { createPortal } from 'react-dom';
import type { SharedItem } from '../outside/sharedItems';
import type { PanelAction } from '../PhoneShell';
import { CalendarList } from './CalendarList';
import { phone } from './phone';
import { type PhoneSettings, usePhoneState } from './phoneState';

export type PanelProps = { actions?: PanelAction[]; isSignedOut?: boolean; connect?: () => () => void };

const SAMPLE_PUSH = '{"title": "New enquiry", "body": "Class 10 Maths, near you"}';
const SWITCHES: [
  Extract<
    keyof PhoneSettings,
    `${string}Allowed` | 'messengerInstalled' | 'callsAndMails' | 'storeHasUpdate'
  >,
  string,
][] = [
  ['notificationsAllowed', 'Notifications allowed'],
  ['storageAllowed', 'Storage allowed'],
  ['cameraAllowed', 'Camera allowed'],
  ['galleryAllowed', 'Gallery allowed'],
  ['calendarAllowed', 'Calendar allowed'],
  ['messengerInstalled', 'WhatsApp installed'],
  ['callsAndMails', 'Calls and e-mails'],
  ['storeHasUpdate', 'Store has an update'],
];

/** Plays the phone. It stands on the page beside the body, which is the phone's screen. */
export function PhonePanel({ actions = [], isSignedOut, connect }: PanelProps) {
  const panel = useRef<HTMLElement>(null);

  useEffect(() => connect?.(), [connect]);

  useEffect(() => {
    // An open dialog of the app pulls the focus back to itself whenever it hears that it has left.
    const keepFocus = (event: FocusEvent) => {
      if (event.target instanceof Node && panel.current?.contains(event.target)) event.stopPropagation();
    };
    window.addEventListener('focus', keepFocus, true);
    return () => window.removeEventListener('focus', keepFocus, true);
  }, []);

  return createPortal(
    <aside ref={panel} className="panel" aria-label="Phone panel">
      <link rel="stylesheet" href="/panel.css" precedence="default" />
      <header>
        <h2>Phone</h2>
        <SystemChoice />
      </header>
      {isSignedOut && (
        <p className="panel-hint">
          To look around, sign in as <b>tutor@brivolo.example</b> with the password <b>brivolo123</b>.
        </p>
      )}
      <div className="panel-row">
        <Button label="Back" name="Phone back" onPress={phone.back} />
        <Button label="Background" onPress={() => phone.background(2000)} />
        <Button label="Restart" onPress={() => phone.restart()} />
      </div>
      <LinkControls />
      <PushControls />
      <ShareControls />
      <Section title="Permissions and apps">
        {SWITCHES.map(([setting, label]) => (
          <Switch key={setting} setting={setting} label={label} />
        ))}
      </Section>
      <Section title="Phone calendar">
        <CalendarList />
      </Section>
      {actions.length > 0 && (
        <div className="panel-row">
          {actions.map((action) => (
            <Button key={action.label} {...action} />
          ))}
        </div>
      )}
      <Log />
    </aside>,
    panelHost(),
  );
}

function SystemChoice() {
  const os = usePhoneState((state) => state.os);
  const choice = (value: typeof os, label: string) => (
    <button
      type="button"
      aria-pressed={os === value}
      onClick={() => {
        phone.os(value);
        phone.restart();
      }}
    >
      {label}
    </button>
  );
  return (
    <div className="panel-choice">
      {choice('android', 'Android')}
      {choice('ios', 'iPhone')}
    </div>
  );
}

function LinkControls() {
  const [link, setLink] = useState('https://brivolo.example/need/showReducedCoins');
  return (
    <Section title="Link">
      <input aria-label="Link to open" value={link} onChange={({ target }) => setLink(target.value)} />
      <div className="panel-row">
        <Button label="Open link" onPress={() => phone.openLink(link)} />
        <Button label="Start with this link" onPress={() => phone.restart(link)} />
      </div>
    </Section>
  );
}

function PushControls() {
  const [problem, setProblem] = useState('');

  function deliver(event: FormEvent<HTMLFormElement>) {
    event.preventDefault();
    const form = new FormData(event.currentTarget);
    const data = readRecord(String(form.get('data')));
    setProblem(data ? '' : 'The data must be a JSON record.');
    if (data && form.has('starts')) phone.startFromPush(data);
    else if (data) phone.push(data, { background: form.has('background'), pressed: form.has('pressed') });
  }

  return (
    <Section title="Push">
      <form onSubmit={deliver}>
        <textarea name="data" aria-label="Push data" rows={3} defaultValue={SAMPLE_PUSH} />
        {problem && <p className="panel-problem">{problem}</p>}
        <div className="panel-row">
          <label>
            <input type="checkbox" name="background" /> In background
          </label>
          <label>
            <input type="checkbox" name="pressed" /> Pressed
          </label>
          <label>
            <input type="checkbox" name="starts" /> Starts the app
          </label>
          <button type="submit">Push</button>
        </div>
      </form>
    </Section>
  );
}

function ShareControls() {
  const picker = useRef<HTMLInputElement>(null);
  return (
    <Section title="Share into the app">
      <div className="panel-row">
        <Button label="Share a file…" onPress={() => picker.current?.click()} />
        <Button label="Share a text" onPress={() => phone.share([{ text: 'Please revise chapter 4.' }])} />
      </div>
      <input
        ref={picker}
        type="file"
        multiple
        hidden
        onChange={({ target }) => {
          phone.share([...(target.files ?? [])].map(toSharedItem));
          target.value = '';
        }}
      />
    </Section>
  );
}

function Switch({ setting, label }: { setting: (typeof SWITCHES)[number][0]; label: string }) {
  const isOn = usePhoneState((state) => state[setting]);
  return (
    <label>
      <input type="checkbox" checked={isOn} onChange={() => phone.set({ [setting]: !isOn })} /> {label}
    </label>
  );
}

// The texts are drawn by the style sheet, so that a search of the page for a text finds only the app's own.
function Log() {
  const log = usePhoneState((state) => state.log);
  return (
    <section className="panel-log">
      <h3>What the app asked of the phone</h3>
      <ol>
        {log.toReversed().map(({ number, action, subject, detail }) => (
          <li key={number} data-action={action} data-subject={subject} title={JSON.stringify(detail)} />
        ))}
      </ol>
    </section>
  );
}

function Section({ title, children }: { title: string; children: ReactNode }) {
  return (
    <details name="phone-panel">
      <summary>{title}</summary>
      {children}
    </details>
  );
}

function Button({ label, name, onPress }: PanelAction & { name?: string }) {
  return (
    <button type="button" aria-label={name} onClick={() => onPress()}>
      {label}
    </button>
  );
}

function panelHost() {
  const host =
    document.getElementById('panel') ?? Object.assign(document.createElement('div'), { id: 'panel' });
  if (!host.isConnected) document.documentElement.append(host);
  return host;
}

function readRecord(json: string): Record<string, unknown> | undefined {
  try {
    const value = JSON.parse(json);
    return value?.constructor === Object ? value : undefined;
  } catch {
    return undefined;
  }
}

function toSharedItem(file: File): SharedItem {
  const address = URL.createObjectURL(file);
  return { filePath: address, contentUri: address, fileName: file.name, mimeType: file.type };
}
