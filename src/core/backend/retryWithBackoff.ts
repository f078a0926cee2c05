import type { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { Disposer } from "@/core/state/Disposer";
import { nextBackoff } from "@/core/time/nextBackoff";
import { after } from "@/core/time/timers";
import type { LoadStatus } from "./LoadStatus";

type Data = ChangeNotifier & { readonly status: LoadStatus; refresh(): unknown };

/**
 * Reloads after an error, with exponential backoff, until it succeeds. For data without a "try again"
 * button, such as a section that is hidden on errors. Pass `reload` for data that aren't watched.
 */
export function retryWithBackoff(
  data: Data,
  reload: () => unknown = () => data.refresh(),
): Disposer {
  let pause = nextBackoff();
  let stopWaiting: Disposer = () => {};
  const tryAgain = () => {
    pause = nextBackoff(pause);
    reload();
  };
  const stopListening = data.addListener(() => {
    stopWaiting();
    if (data.status === "loaded") pause = nextBackoff();
    if (data.status === "error") stopWaiting = after(pause, tryAgain);
  });
  return () => {
    stopWaiting();
    stopListening();
  };
}
