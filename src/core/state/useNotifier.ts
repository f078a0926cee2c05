import { useCallback, useSyncExternalStore } from "react";
import type { ChangeNotifier } from "./ChangeNotifier";
import { useUpdateGate } from "./UpdateGate";

/**
 * Reads one value of a controller, and re-renders when it changes and at no other time. `select` must
 * return what the state holds, never something it has just made: a new object each time counts as a
 * change each time.
 */
export function useNotifier<N extends ChangeNotifier, Value>(
  notifier: N,
  select: (notifier: N) => Value,
): Value {
  const gate = useUpdateGate();
  const listen = useCallback(
    (listener: () => void) =>
      gate ? gate.listen(notifier, listener) : notifier.addListener(listener),
    [gate, notifier],
  );
  const read = () => select(notifier);
  return useSyncExternalStore(listen, read, read);
}
