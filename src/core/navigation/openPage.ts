import { createNavigationContainerRef, StackActions } from "@react-navigation/native";
import type { PageArguments, PageName, PageResult } from "./pages";

/** The two ways to show a page: over the whole screen, or on a sheet above what is there. */
export type Presentation = "page" | "sheet";

export interface RouteParams {
  readonly name: PageName;
  readonly arguments?: unknown;
  /** Finds the promise that waits for this page's result; the first page has none. */
  readonly ticket?: number;
}

export type RouteList = Record<Presentation, RouteParams>;

type Rest<Name extends PageName> =
  undefined extends PageArguments<Name>
    ? [pageArguments?: PageArguments<Name>]
    : [pageArguments: PageArguments<Name>];

export const navigator = createNavigationContainerRef<RouteList>();

const waiting = new Map<number, (result: unknown) => void>();
const beforeReady: (() => void)[] = [];
let lastTicket = 0;

/** Opens a page; resolves with its result, or with nothing when the player just goes back. */
export function openPage<Name extends PageName>(name: Name, ...[pageArguments]: Rest<Name>) {
  return open("page", name, pageArguments);
}

/** Opens a page on a sheet that the player can pull away. */
export function openSheet<Name extends PageName>(name: Name, ...[pageArguments]: Rest<Name>) {
  return open("sheet", name, pageArguments);
}

/** Opens a page in place of all that is open: there is no way back from it. */
export function openFirstPage<Name extends PageName>(name: Name) {
  navigator.reset({ index: 0, routes: [{ name: "page", params: { name } }] });
}

function open<Name extends PageName>(as: Presentation, name: Name, pageArguments: unknown) {
  lastTicket += 1;
  const params: RouteParams = { name, arguments: pageArguments, ticket: lastTicket };
  const push = () => navigator.dispatch(StackActions.push(as, params));
  if (navigator.isReady()) push();
  else beforeReady.push(push);
  return new Promise<PageResult<Name> | undefined>((resolve) => {
    waiting.set(lastTicket, resolve as (result: unknown) => void);
  });
}

/** Hands a closing page's result to whoever opened it. */
export function settlePage(ticket: number | undefined, result: unknown) {
  if (ticket === undefined) return;
  waiting.get(ticket)?.(result);
  waiting.delete(ticket);
}

/** Pages asked for before there was a navigator open now, in order. */
export function onNavigatorReady() {
  for (const push of beforeReady.splice(0)) push();
}

/** Pages that left the stack by any other road (back gesture, reset) closed without a result. */
export function onNavigatorChange() {
  const routes = navigator.getRootState()?.routes ?? [];
  const open = new Set(routes.map((route) => (route.params as RouteParams | undefined)?.ticket));
  for (const ticket of [...waiting.keys()]) if (!open.has(ticket)) settlePage(ticket, undefined);
}

/** Nothing was opened yet, and nobody waits for a result. */
export function resetPages() {
  beforeReady.length = 0;
  waiting.clear();
}
