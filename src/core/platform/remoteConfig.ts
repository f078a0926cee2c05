/** Parameters that the operator can change without a new release of the app. */
export interface RemoteConfig {
  /** Empty for a parameter that doesn't exist. */
  readText(name: string): string;
  /** False for a parameter that doesn't exist. */
  readFlag(name: string): boolean;
  /** Gets the newest values and puts them in force. */
  fetchAndActivate(): Promise<void>;
}

const builtIn: Readonly<Record<string, string>> = {
  // Brands that aren't named here find their site configuration in a parameter of their name.
  use_config_from_firebase: '{"rivolo": false}',
};

const readText = (name: string) => (Object.hasOwn(builtIn, name) ? builtIn[name] : undefined) ?? "";

/** No remote service is connected: the parameters always have their built-in values. */
export const remoteConfig: RemoteConfig = {
  readText,
  readFlag: (name) => readText(name) === "true",
  async fetchAndActivate() {},
};
