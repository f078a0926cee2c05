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

/** The part of the library that we use. It has no types of its own. */
interface Library {
  readonly Freshchat: {
    init(config: object): void;
    showConversations(): void;
    resetUser(): void;
  };
  readonly FreshchatConfig: new (appId: string, appKey: string) => Config;
}

/** Loaded lazily: on import it looks for its native module. */
const load = (): Library => require("react-native-freshchat-sdk");

let isStarted = false;

/** The player logged out before the library was started. */
let isForgetting = false;

/** Sets the account; everything else fails before that. */
export function startFreshchat({ appId, appKey, domain }: FreshchatAccount) {
  if (isStarted) return;
  const { Freshchat, FreshchatConfig } = load();
  const config = new FreshchatConfig(appId, appKey);
  // The library's default domain stays if this is empty.
  if (domain) config.domain = domain;
  // Players can only send pictures from their gallery.
  config.cameraCaptureEnabled = false;
  config.fileSelectionEnabled = false;
  Freshchat.init(config);
  isStarted = true;
  if (isForgetting) forgetFreshchat();
}

/** Returns a function that opens the Freshchat window. */
export const findFreshchat = (): ((account: FreshchatAccount) => void) | undefined => (account) => {
  startFreshchat(account);
  load().Freshchat.showConversations();
};

/** Deletes the conversation, so that the next player doesn't see it. */
export function forgetFreshchat() {
  isForgetting = !isStarted;
  if (isStarted) load().Freshchat.resetUser();
}
