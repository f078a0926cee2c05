import { isJsonObject } from "../../parsing/isJsonObject";
import { type Infer, list, object, type Schema } from "../../parsing/schemas";
import { buildSettings } from "../buildSettings";
import { switchWith } from "../featureSwitch";
import { text } from "../settingSchemas";

const network = object({
  name: text(),
  chainId: text(),
  currency: text(),
  rpcUrl: text(),
  explorerUrl: text(),
});

export type WalletNetwork = Infer<typeof network>;

const networks: Schema<readonly WalletNetwork[]> = (raw, path) =>
  list(network)(list()(raw, path).filter(isJsonObject), path);

const readSettings = switchWith({
  name: text("Rivolo App"),
  description: text("WalletConnect via AppKit"),
  domain: text(),
  uri: text(),
  version: text("1"),
  defaultNonce: text(buildSettings.walletConnectDefaultNonce),
  projectId: text(buildSettings.walletConnectProjectId),
  networks, // empty: the wallet's usual ones
  relayUrl: text(), // relay server between app and wallet; empty: the default one
  walletUrl: text(), // URL that opens a wallet, with the pairing URI as "uri"; empty: any wallet on the phone
  tessaroWalletAppIosUrl: text(),
  tessaroWalletAppAndroidUrl: text(),
});

/** Login and registration with a crypto wallet, in builds that support it. */
export const walletConnect: typeof readSettings = (raw, path) => {
  const settings = readSettings(raw, path);
  return { ...settings, enabled: settings.enabled && buildSettings.hasCryptoWallets };
};
