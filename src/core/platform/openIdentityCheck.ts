import type { OpenIdentityCheck } from "./IdentityCheck";

/** The little that is used of the library, which brings no types. */
interface Library {
  init(token: string, renewToken: () => Promise<string | null>): Builder;
}

interface Builder {
  withHandlers(handlers: { onStatusChanged(change: { newStatus: string }): void }): Builder;
  withLocale(language: string): Builder;
  withAnalyticsEnabled(isEnabled: boolean): Builder;
  build(): {
    launch(): Promise<{ success: boolean; status: string }>;
    dismiss(): void;
  };
}

const load = (): Library => require("@sumsub/react-native-mobilesdk-module");

/** Sumsub, whose own pages ask the player for papers and face. */
export const openIdentityCheck: OpenIdentityCheck = ({ token, language, renewToken, onStatus }) => {
  const check = load()
    .init(token, async () => (await renewToken()) ?? null)
    .withHandlers({ onStatusChanged: ({ newStatus }) => onStatus(newStatus) })
    .withLocale(language)
    .withAnalyticsEnabled(false)
    .build();
  return {
    result: check.launch().then(({ success, status }) => ({ isSuccess: success, status })),
    dismiss: () => check.dismiss(),
  };
};
