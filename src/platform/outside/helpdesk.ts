import { openPage } from './browser';

/** The pages need only the address. */
type HelpdeskAccount = { url: string; key?: string; appId?: string; clientId?: string };
type Visitor = { name?: string; email?: string; phone?: string };

let account: HelpdeskAccount | undefined;
let visitor: Visitor = {};

/** The helpdesk is its web pages, on phones and in the browser alike. Both calls resolve when the page closes. */
export const HelpdeskChat = {
  init(given: HelpdeskAccount) {
    account = given;
  },

  /** Begins anew, so that nothing of the previous account on this phone is passed on. */
  setUserIdentity({ name, email }: Visitor) {
    visitor = { name, email };
  },

  setVisitorInfo(info: Visitor) {
    visitor = { ...visitor, ...info };
  },

  showHelpCenter: () => openHelpdesk(''),

  startChat(info: Visitor = {}) {
    const known = Object.entries({ ...visitor, ...info }).filter(([, value]) => value);
    // After the "#", the page can fill in its form while no server's log sees who is asking.
    return openHelpdesk(`/chat#${new URLSearchParams(known)}`);
  },
};

async function openHelpdesk(path: string) {
  if (!account) throw new Error('The helpdesk has not been set up');
  await openPage(account.url.replace(/\/$/, '') + path);
}
