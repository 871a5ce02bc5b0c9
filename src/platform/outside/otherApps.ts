import * as Clipboard from 'expo-clipboard';
import { Linking, Share } from 'react-native';
import { modalsAtRest } from '../common/ModalTurn';

/** Opens the dialler with the number filled in; the provider places the call. */
export async function dial(number: string): Promise<void> {
  await Linking.openURL(`tel:${number.replace(/\s/g, '').replace(/#/g, '%23')}`);
}

export const canOpenLink = (url: string): Promise<boolean> => Linking.canOpenURL(url);

/** Hands the link to whichever app takes it: e-mail, messenger, store, maps. */
export async function openLink(url: string): Promise<void> {
  await Linking.openURL(url);
}

export async function copyToClipboard(text: string): Promise<void> {
  await Clipboard.setStringAsync(text);
}

export async function openShareSheet(content: { message: string; title?: string }): Promise<void> {
  await modalsAtRest();
  await Share.share(content, { dialogTitle: content.title });
}
