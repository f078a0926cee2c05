import { createNavigationContainerRef, StackActions } from "@react-navigation/native";
import type { Disposer } from "../state/Disposer";
import { appGate } from "./appGate";
import { confirmationPage, pagesOfConfirmation } from "./confirmationPage";
import type { PageArguments, PageName, PageResult } from "./pages";

/** The two ways to show a page: over the whole screen, or on a sheet above the current page. */
export type Presentation = "page" | "sheet";

export interface RouteParams {
  readonly name: PageName;
  readonly arguments?: unknown;
  /** Id of the promise that waits for this page's result; the first page has none. */
  readonly ticket?: number;
  readonly sheet?: SheetOptions;
}

export interface SheetOptions {
  /** As high as a sheet can be, for a page that fills the room it gets. Others are as high as their content. */
  readonly isTall?: boolean;
  /** The player can't close the sheet, and has to wait until the page closes itself. */
  readonly isHeld?: boolean;
}

export type RouteList = Record<Presentation, RouteParams>;

/** Of several page names, those that need arguments. */
type Demanding<Name extends PageName> = Name extends PageName
  ? undefined extends PageArguments<Name>
    ? never
    : Name
  : never;

type Rest<Name extends PageName, Options extends unknown[] = []> = [Demanding<Name>] extends [never]
  ? [pageArguments?: PageArguments<Name>, ...Options]
  : [pageArguments: PageArguments<Name>, ...Options];

export const navigator = createNavigationContainerRef<RouteList>();

const watchers = new Set<() => void>();

function tellWatchers() {
  for (const watcher of [...watchers]) watcher();
}

// Android may destroy the app's window and open another. Only listeners that were added before the first
// window opened survive that.
navigator.addListener("state", tellWatchers);

/** `visits` changes when the top page is opened again, so that its overlays can close. */
export const topPage = { visits: 0 };

/** Closes whatever covers the top page. */
export function revisitTopPage() {
  topPage.visits += 1;
  tellWatchers();
}

/**
 * Calls the listener whenever pages open or close, or the top page is opened again. Returns a disposer.
 */
export function watchRoutes(onChange: () => void): Disposer {
  const watcher = () => onChange();
  watchers.add(watcher);
  return () => void watchers.delete(watcher);
}

/** A page that was asked for, until it closes. */
interface Opening {
  readonly name: PageName;
  /** Shows it now, or as soon as the app isn't locked. */
  readonly show: () => void;
  resolve: (result: unknown) => void;
  /** Not shown yet: the app is locked. */
  isHeld: boolean;
}

const waiting = new Map<number, Opening>();
let lastTicket = 0;

/**
 * Opens a page. Resolves with its result, or with `undefined` when the player just goes back. While the
 * app is locked, the page waits.
 */
export function openPage<Name extends PageName>(name: Name, ...[pageArguments]: Rest<Name>) {
  return open("page", name, { arguments: pageArguments });
}

/** Opens a page on a sheet that the player can pull away. */
export function openSheet<Name extends PageName>(
  name: Name,
  ...[pageArguments, sheet]: Rest<Name, [sheet?: SheetOptions]>
) {
  return open("sheet", name, { arguments: pageArguments, sheet });
}

/** Replaces the first page, to which players then can't return. Pages above it stay. */
export function openFirstPage<Name extends PageName>(name: Name) {
  const others = openRoutes()
    .slice(1)
    .map(({ key, name, params }) => ({ key, name, params }));
  const routes = [{ name: "page", params: { name } }, ...others];
  navigator.reset({ index: others.length, routes });
  appGate.set("start", name !== "MainNavigationPage");
}

function open<Name extends PageName>(as: Presentation, name: Name, rest: Partial<RouteParams>) {
  lastTicket += 1;
  const params = { ...rest, name, ticket: lastTicket };
  return new Promise<PageResult<Name> | undefined>((resolve) => {
    const show = () => {
      opening.isHeld = true;
      appGate.wait(
        () => canOpen(name),
        () => {
          if (!waiting.has(params.ticket)) return;
          opening.isHeld = false;
          if (!joinTopPage(as, params, opening)) navigator.dispatch(StackActions.push(as, params));
        },
      );
    };
    const opening = { name, show, resolve: resolve as Opening["resolve"], isHeld: true };
    waiting.set(params.ticket, opening);
    show();
  });
}

/** If this very page is on top already, both callers get its result, and no second one opens. */
function joinTopPage(as: Presentation, params: RouteParams & { ticket: number }, asked: Opening) {
  const top = navigator.getRootState()?.routes.at(-1);
  const shown = top?.params as RouteParams | undefined;
  const first = shown?.ticket !== undefined && waiting.get(shown.ticket);
  if (!first || top?.name !== as || !isSamePage(shown, params)) return false;
  waiting.delete(params.ticket);
  const { resolve } = first;
  first.resolve = (result) => {
    resolve(result);
    asked.resolve(result);
  };
  revisitTopPage();
  return true;
}

/** Arguments that `isSamePage` ignores: they're for analytics, or shown until the page has loaded. */
const hints = ["cover", "isOfCasino", "location", "place", "regionName", "sportName"];

/**
 * Links contain no titles, so a missing title matches any. Pages with two different titles aren't the
 * same, such as two questions on `SelectPage`.
 */
function isSamePage(one: RouteParams, other: RouteParams) {
  const titles = [one, other].map((page) => Object(page.arguments).title).filter(Boolean);
  return describe(one) === describe(other) && new Set(titles).size < 2;
}

/** Compares arguments by value: two calls may build equal ones in another order. */
function describe({ name, arguments: given }: RouteParams) {
  const entries = Object.entries(Object(given)).filter(
    ([key, value]) => value !== undefined && value !== false && ![...hints, "title"].includes(key),
  );
  return JSON.stringify([name, entries.sort()]);
}

/** The open routes, from the bottom of the stack to the top. */
export const openRoutes = () =>
  navigator.isReady() ? (navigator.getRootState()?.routes ?? []) : [];

function canOpen(name: PageName): boolean {
  if (!navigator.isReady() || appGate.isLocked) return false;
  const mustConfirm = [...waiting.values()].some((opening) => opening.name === confirmationPage);
  return !mustConfirm || pagesOfConfirmation.includes(name);
}

/** Resolves the `openPage` of a closing page. */
export function settlePage(ticket: number | undefined, result: unknown) {
  if (ticket === undefined) return;
  waiting.get(ticket)?.resolve(result);
  waiting.delete(ticket);
}

/**
 * Settles pages that have left the stack without `settlePage`: by a back gesture, a reset, or with a
 * destroyed window. Then opens those that were waiting, in order.
 */
export function onNavigatorChange() {
  const open = new Set(
    openRoutes().map((route) => (route.params as RouteParams | undefined)?.ticket),
  );
  for (const [ticket, { name, isHeld, show }] of [...waiting]) {
    if (isHeld || open.has(ticket)) continue;
    if (name === confirmationPage) show();
    else settlePage(ticket, undefined);
  }
  appGate.letThrough();
}

/** Drops the pages that wait for the app to be unlocked. */
export function cancelPendingPages() {
  for (const [ticket, { isHeld }] of [...waiting]) if (isHeld) settlePage(ticket, undefined);
}

/** For tests. */
export function resetPages() {
  waiting.clear();
  appGate.reset();
}
