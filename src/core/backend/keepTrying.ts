import type { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { Disposer } from "@/core/state/Disposer";
import { growPause } from "@/core/time/growPause";
import { after } from "@/core/time/timers";
import type { LoadStatus } from "./LoadStatus";

type Data = ChangeNotifier & { readonly status: LoadStatus; refresh(): unknown };

/**
 * Asks again after an error, until there is an answer. For data that are hidden without one, or only
 * mark something else: there the player has no button to try again. `ask` is for what isn't watched.
 */
export function keepTrying(data: Data, ask: () => unknown = () => data.refresh()): Disposer {
  let pause = growPause();
  let stopWaiting: Disposer = () => {};
  const tryAgain = () => {
    pause = growPause(pause);
    ask();
  };
  const stopListening = data.addListener(() => {
    stopWaiting();
    if (data.status === "loaded") pause = growPause();
    if (data.status === "error") stopWaiting = after(pause, tryAgain);
  });
  return () => {
    stopWaiting();
    stopListening();
  };
}
