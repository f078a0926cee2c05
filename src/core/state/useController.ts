import type { ChangeNotifier } from "./ChangeNotifier";
import { type TypeOf, useControllerSource } from "./ControllerSource";
import { useNotifier } from "./useNotifier";

const nothing = () => undefined;

/** The root controller itself, to call its methods. Never redraws. */
export function useController<C extends ChangeNotifier>(type: TypeOf<C>, name?: string): C;
/** One value of a root controller; redraws when that value changes and at no other time. */
export function useController<C extends ChangeNotifier, Value>(
  type: TypeOf<C>,
  select: (controller: C) => Value,
  name?: string,
): Value;
export function useController<C extends ChangeNotifier, Value>(
  type: TypeOf<C>,
  selectOrName?: string | ((controller: C) => Value),
  name?: string,
): C | Value | undefined {
  const selects = typeof selectOrName === "function";
  const controller = useControllerSource().find(type, selects ? name : selectOrName);
  const value = useNotifier<C, Value | undefined>(controller, selects ? selectOrName : nothing);
  return selects ? value : controller;
}
