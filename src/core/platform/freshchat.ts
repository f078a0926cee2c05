interface FreshchatAccount {
  readonly appId: string;
  readonly appKey: string;
  readonly domain: string;
}

interface Config {
  domain: string | null;
  cameraCaptureEnabled: boolean;
  fileSelectionEnabled: boolean;
}

/** The little that is used of the library, which brings no types. */
interface Library {
  readonly Freshchat: {
    init(config: object): void;
    showConversations(): void;
    resetUser(): void;
  };
  readonly FreshchatConfig: new (appId: string, appKey: string) => Config;
}

/** It looks for its native part as soon as it's loaded. */
const load = (): Library => require("react-native-freshchat-sdk");

let isStarted = false;

/** A player's login ended before the library was there. */
let isForgetting = false;

/** Says whose customers these are: nothing else works before. */
export function startFreshchat({ appId, appKey, domain }: FreshchatAccount) {
  if (isStarted) return;
  const { Freshchat, FreshchatConfig } = load();
  const config = new FreshchatConfig(appId, appKey);
  // Without one, the company's own.
  if (domain) config.domain = domain;
  // Players send pictures that they have, and nothing else.
  config.cameraCaptureEnabled = false;
  config.fileSelectionEnabled = false;
  Freshchat.init(config);
  isStarted = true;
  if (isForgetting) forgetFreshchat();
}

/** Opens the company's own chat. Builds without an account there have none. */
export const findFreshchat = (): ((account: FreshchatAccount) => void) | undefined => (account) => {
  startFreshchat(account);
  load().Freshchat.showConversations();
};

/** Nothing that was said stays for the next player. */
export function forgetFreshchat() {
  isForgetting = !isStarted;
  if (isStarted) load().Freshchat.resetUser();
}
