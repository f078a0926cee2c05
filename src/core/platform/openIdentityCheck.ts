import { AppState } from "react-native";
import type { Disposer } from "@/core/state/Disposer";
import { after } from "@/core/time/timers";
import { guardThirdPartyScreens } from "./guardThirdPartyScreens";
import type { IdentityCheckResult, OpenIdentityCheck } from "./IdentityCheck";
import { thirdPartyScreens } from "./thirdPartyScreens";

/** The little that is used of the library, which brings no types. */
interface Library {
  init(token: string, renewToken: () => Promise<string | null>): Builder;
  /** Forgets a check that hasn't ended. It refuses all others until then. */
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

/** What has closed has said so by then. */
const longestClosing = 5000;

/**
 * Sumsub, whose own pages ask the player for documents and face. Android may close them, as when the player
 * taps the app's icon, and the library doesn't hear of it: such a check ends without its word.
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
  // There, the app's own pages are in front only once nothing lies over them.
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
