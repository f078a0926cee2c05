/*
 * Renders a view inside a controller source that is backed by a plain list, so that a test decides
 * which instances the view gets.
 */
import { render } from "@testing-library/react";
import type { ReactNode } from "react";
import type { ChangeNotifier } from "@/core/state/ChangeNotifier";
import {
  type ControllerSource,
  ControllerSourceProvider,
  type TypeOf,
} from "@/core/state/ControllerSource";

/** Renders a view with these controllers, which it finds by their type. */
export function renderWith(controllers: readonly ChangeNotifier[], view: ReactNode) {
  // The first match in the list wins, and `instanceof` also accepts subclasses. A missing
  // controller throws at once, naming the type to add.
  const find = <C extends ChangeNotifier>(type: TypeOf<C>) => {
    const found = controllers.find((one) => one instanceof type);
    if (!found) throw new Error(`The test has no ${type.name}.`);
    return found as C;
  };
  // `create` returns the listed instance as well, so the test can inspect the very controller that
  // the view uses.
  const source: ControllerSource = { find, create: find };
  return render(<ControllerSourceProvider value={source}>{view}</ControllerSourceProvider>);
}
