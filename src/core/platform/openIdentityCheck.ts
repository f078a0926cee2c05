import { AppState } from "react-native";
import type { Disposer } from "@/core/state/Disposer";
import { after } from "@/core/time/timers";
import { guardThirdPartyScreens } from "./guardThirdPartyScreens";
import type { IdentityCheckResult, OpenIdentityCheck } from "./IdentityCheck";
import { thirdPartyScreens } from "./thirdPartyScreens";

/** The part of the library that we use. It has no types of its own. */
interface Library {
  init(token: string, renewToken: () => Promise<string | null>): Builder;
  /** Ends a check that never reported a result: otherwise the library refuses new ones. */
  reset(): void;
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

/**
 * In ms, from the moment when the library's screens are gone. A check that was closed normally has
 * reported its result by then.
 */
const longestClosing = 5000;

/**
 * Runs an identity check by Sumsub, whose native screens ask for identity documents and the player's
 * face. Android may close these screens without the library noticing, as when the player taps the app's
 * icon. Such a check never reports a result, so a timeout ends it.
 */
export const openIdentityCheck: OpenIdentityCheck = ({ token, language, renewToken, onStatus }) => {
  const library = load();
  const check = library
    .init(token, async () => (await renewToken()) ?? null)
    .withHandlers({ onStatusChanged: ({ newStatus }) => onStatus(newStatus) })
    .withLocale(language)
    .withAnalyticsEnabled(false)
    .build();
  const result = check.launch().then(({ success, status }) => ({ isSuccess: success, status }));
  let giveUp = () => {};
  const silence = new Promise<IdentityCheckResult>((resolve) => {
    giveUp = () => {
      library.reset();
      resolve({ isSuccess: true, status: "Initial" });
    };
  });
  let stopWaiting: Disposer = () => undefined;
  const awaitEnd = () => {
    stopWaiting();
    stopWaiting = after(longestClosing, giveUp);
  };
  const dismiss = () => {
    check.dismiss();
    awaitEnd();
  };
  const stopGuarding = guardThirdPartyScreens(dismiss);
  // On Android, the app only becomes "active" once the library's screens are gone.
  const subscription =
    thirdPartyScreens &&
    AppState.addEventListener("change", (state) =>
      state === "active" ? awaitEnd() : stopWaiting(),
    );
  const end = () => {
    stopWaiting();
    stopGuarding();
    subscription?.remove();
  };
  return { result: Promise.race([result, silence]).finally(end), dismiss };
};
