import type { End } from "@/core/state/End";
import { after } from "@/core/time/timers";
import { guardOthersScreens } from "./guardOthersScreens";
import type { IdentityCheckResult, OpenIdentityCheck } from "./IdentityCheck";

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

const longestClosing = 5000;

/** Sumsub, whose own pages ask the player for papers and face. */
export const openIdentityCheck: OpenIdentityCheck = ({ token, language, renewToken, onStatus }) => {
  const check = load()
    .init(token, async () => (await renewToken()) ?? null)
    .withHandlers({ onStatusChanged: ({ newStatus }) => onStatus(newStatus) })
    .withLocale(language)
    .withAnalyticsEnabled(false)
    .build();
  const dismiss = () => check.dismiss();
  const result = check.launch().then(({ success, status }) => ({ isSuccess: success, status }));
  let stopGuarding: End = () => undefined;
  const absence = new Promise<IdentityCheckResult>((resolve) => {
    stopGuarding = guardOthersScreens(() => {
      dismiss();
      // Android may have closed it first, and the library have nothing more to say.
      after(longestClosing, () => resolve({ isSuccess: true, status: "Initial" }));
    });
  });
  return { result: Promise.race([result, absence]).finally(() => stopGuarding()), dismiss };
};
