import assert from 'node:assert/strict';
import { test } from 'node:test';
import { type Doors, doorsOf } from '../e2e/harness/doors';
import { createMarketplace } from '../marketplace';
import type { AccountName } from '../marketplace/world/namedAccounts';
import { PHONES, type PhoneSystem } from '../scripts/lib/phoneBuild';
import { AHEAD } from './engine';
import { CALENDAR, CAMERA, NOTIFICATIONS } from './native/permissions';
import { emptyDisk } from './native/storage';
import { type Phone, startPhone } from './phone';

export const HOME = 'DashboardNavigationDrawer';

interface Bench {
  system: PhoneSystem;
  marketplace: Doors;
  /** Switches the phone on, or off and on again: it keeps what it has stored. */
  start(options?: { hasScreen: boolean }): Phone;
  /** Another app shares a text, which waits for the next start. */
  shareText(value: string): void;
  /** From now on the phone has no storage left. */
  fillDisk(): void;
  /** From now on the camera takes that photo, or none, and never comes back to the app that opened it. */
  closeBehindCamera(photo?: string): void;
  /** From now on the document picker hands over a file of this name. */
  chooseDocument(name: string): void;
  /** From now on the gallery hands over a video. */
  chooseVideo(): void;
  /** From now on the provider talks on the phone. */
  takePhoneCall(): void;
  /** From now on films are loaded, and run to their end. */
  runFilms(): void;
  /** As Android does with an app that nobody has opened for some months. */
  takeBackPermissions(): void;
  /** The paths of all that the phone keeps. */
  keptFiles(): string[];
  /** Starts a new phone, and waits for the account's home, or for the screen that is named. */
  signedInAs(account: AccountName, firstScreen?: string): Promise<Phone>;
}

/** As the tutor, by the form. */
export async function logIn(phone: Phone) {
  await phone.tap('LOG IN');
  await phone.tap('Login with Email');
  await phone.type('Email ID', 'tutor@brivolo.example');
  await phone.typeAndSubmit('Password', 'brivolo123');
}

const isChosen = (system: PhoneSystem) => system === (process.env.PHONE_SYSTEM ?? system);

/** A case, run on each system against a marketplace of its own. */
export function onPhones(
  title: string,
  run: (bench: Bench) => Promise<void>,
  systems: readonly PhoneSystem[] = PHONES,
) {
  for (const system of systems.filter(isChosen)) {
    test(`${system}: ${title}`, async (context) => {
      const server = await createMarketplace({ port: 0 });
      server.stage.startWorld('default', Date.now() + AHEAD);
      const marketplace = doorsOf(server);
      let disk = emptyDisk();
      const launches: Phone[] = [];
      const complain = (error: unknown) => launches.at(-1)?.complain(error);
      process.on('unhandledRejection', complain);
      context.after(() => {
        launches.at(-1)?.switchOff();
        process.off('unhandledRejection', complain);
        return server.close();
      });

      function start({ hasScreen } = { hasScreen: true }) {
        launches.at(-1)?.switchOff();
        const phone = startPhone(system, server.url, disk, hasScreen);
        launches.push(phone);
        return phone;
      }
      async function signedInAs(account: AccountName, firstScreen = HOME) {
        disk = emptyDisk();
        const phone = start();
        await phone.see('LOG IN');
        await phone.app().signIn(await marketplace.startSession(account));
        await phone.see(`screen-${firstScreen}`);
        await phone.settle();
        return phone;
      }

      const shareText = (value: string) => void disk.shared.push({ shareType: 'text', value });

      const fillDisk = () => void Object.assign(disk, { isFull: true });
      const closeBehindCamera = (photo = 'A portrait') => void Object.assign(disk, { photo });
      const chooseDocument = (name: string) => void Object.assign(disk, { document: name });
      function chooseVideo() {
        disk.video = 'file:///cache/ImagePicker/clip.mp4';
        disk.files.set('/cache/ImagePicker/clip.mp4', 'A clip');
      }
      const takePhoneCall = () => void Object.assign(disk, { isInCall: true });
      const runFilms = () => void Object.assign(disk, { runsFilms: true });
      function takeBackPermissions() {
        for (const permission of [NOTIFICATIONS, CALENDAR, CAMERA]) disk.takenBack.add(permission);
      }
      const keptFiles = () => [...disk.files.keys()].filter((file) => file.startsWith('/'));

      await run({
        system,
        marketplace,
        start,
        signedInAs,
        shareText,
        fillDisk,
        closeBehindCamera,
        chooseDocument,
        chooseVideo,
        takePhoneCall,
        runFilms,
        takeBackPermissions,
        keptFiles,
      });
      const faults = launches.flatMap((phone) => [...phone.faults]);
      assert.ok(faults.length === 0, faults.join('\n'));
    });
  }
}
