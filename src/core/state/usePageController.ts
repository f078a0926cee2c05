import { useEffect, useState } from "react";
import type { ChangeNotifier } from "./ChangeNotifier";
import { type TypeOf, useControllerSource } from "./ControllerSource";

/**
 * A controller of the page's own: created with it, started after the first render, disposed with it.
 * `useNotifier` reads its values.
 */
export function usePageController<C extends ChangeNotifier>(
  type: TypeOf<C>,
  start: (controller: C) => void,
  name?: string,
): C {
  const source = useControllerSource();
  const [controller, setController] = useState(() => source.create(type, name));

  // biome-ignore lint/correctness/useExhaustiveDependencies: a page starts its controller once.
  useEffect(() => {
    // A hot reload cleans up the page's effects and runs them again: that takes a new controller.
    if (controller.isDisposed) {
      setController(source.create(type, name));
      return;
    }
    start(controller);
    return () => controller.dispose();
  }, [controller]);

  return controller;
}
