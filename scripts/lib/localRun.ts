import { spawn } from 'node:child_process';
import { createMarketplace, type Marketplace } from '../../marketplace';
import { PASSWORD } from '../../marketplace/world/accounts';
import { printSentCodes } from '../../marketplace/world/codes';

export const appPort = Number(process.env.APP_PORT || 8080);

/** Starts the marketplace for a person to use; Ctrl-C ends it, and every tool started beside it. */
export function startMarketplace(): Promise<Marketplace> {
  for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP']) process.on(signal, () => process.exit(0));
  printSentCodes();
  const port = Number(process.env.MARKETPLACE_PORT || 8090);
  return createMarketplace({ port }).catch(explainTakenPort('MARKETPLACE_PORT'));
}

export const explainTakenPort = (variable: string) => (error: Error & { code?: string; port?: number }) => {
  if (error.code !== 'EADDRINUSE') throw error;
  throw new Error(
    `Port ${error.port} is in use, perhaps by another \`npm start\`. Stop that, or choose another port with ${variable}.`,
  );
};

/** Prints the addresses and the accounts, and opens the app for a person at a terminal. */
export function announce(appUrl: string, marketplace: Marketplace) {
  const accounts = marketplace.stage.world.accounts.all.map(
    ({ email, mobileNumber, about }) => `  ${email.padEnd(31)}${mobileNumber}  ${about}`,
  );
  console.log(`
Sign in with an e-mail address or phone number below. The password is ${PASSWORD}
A one-time code that you ask for ("Get OTP") is printed here.

${accounts.join('\n')}

  App          ${appUrl}
  Marketplace  ${marketplace.url}

Ctrl-C stops both.`);

  if (process.env.CI || !process.stdout.isTTY) return;
  const openers: Record<string, string> = { darwin: 'open', win32: 'explorer' };
  spawn(openers[process.platform] ?? 'xdg-open', [appUrl], { stdio: 'ignore', detached: true })
    .on('error', () => console.log('Open the address of the app in a browser.'))
    .unref();
}
