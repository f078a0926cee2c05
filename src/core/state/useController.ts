import type { ChangeNotifier } from "./ChangeNotifier";
import { type TypeOf, useControllerSource } from "./ControllerSource";
import { useNotifier } from "./useNotifier";

/** The root controller itself, to call its methods. Never re-renders. */
export function useController<C extends ChangeNotifier>(type: TypeOf<C>, name?: string): C;
/** One value of a root controller. Re-renders when that value changes and at no other time. */
export function useController<C extends ChangeNotifier, Value>(
  type: TypeOf<C>,
  select: (controller: C) => Value,
  name?: string,
): Value;
export function useController<C extends ChangeNotifier, Value>(
  type: TypeOf<C>,
  selectOrName?: string | ((controller: C) => Value),
  name?: string,
): C | Value {
  const source = useControllerSource();
  // No subscription: a page has dozens of these calls, and needs only the controllers' methods.
  if (typeof selectOrName !== "function") return source.find(type, selectOrName);
  // biome-ignore lint/correctness/useHookAtTopLevel: a call selects each time, or never.
  return useNotifier(source.find(type, name), selectOrName);
}
