/*
 * Checks that nothing learned about a logged-in player can still be reached from the app's
 * long-lived controllers after logout. It walks the object graph three times: as a guest, as the
 * player and after the logout. Texts and numbers that appear only with the player are the
 * suspects, and none of them may turn up in the third walk. The controllers are watched
 * throughout, so that they load what they would load for open pages.
 */
import { afterEach, expect, test, vi } from "vitest";
import { CorvexSocket } from "@/core/backend/CorvexSocket";
import { NetworkLog } from "@/core/backend/NetworkLog";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { StartupLog } from "@/core/diagnostics/StartupLog";
import { HttpClient } from "@/core/http/HttpClient";
import { Preferences } from "@/core/platform/Preferences";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { Disposer } from "@/core/state/Disposer";
import { UserSessionController } from "@/features/auth/UserSessionController";
import appConfig from "../../sandbox/appConfig.json";
import { World } from "../../sandbox/World";
import { networkOf } from "../../tests/phones/network";
import { configureServiceLocator } from "./configureServiceLocator";
import { RootControllers } from "./RootControllers";
import { rootTable } from "./rootTable";

/**
 * Not searched for the last player's data: they hold requests in flight and what the phone stores, not
 * what the next player sees.
 */
const surroundings = [CorvexSocket, NetworkLog, HttpClient, Preferences, Node];

/** Yields every value that can be reached from `start`, once, with its path. */
function* reach(start: object): Generator<[found: unknown, path: string]> {
  // `found` is both the result and the queue: the loop also visits what is pushed while it runs,
  // so the walk goes level by level without recursion. For `{ a: { b: "demo" } }` the paths are an
  // empty one, `/a` and `/a/b`.
  const seen = new Set();
  const found: [unknown, string][] = [[start, ""]];
  for (const [value, path] of found) {
    yield [value, path];
    // The value is yielded before this check, so an object with two paths comes out twice, but its
    // members are queued only once. That also ends cycles.
    if (typeof value !== "object" || value === null || seen.has(value)) continue;
    seen.add(value);
    if (surroundings.some((type) => value instanceof type)) continue;
    const members = value instanceof Map || value instanceof Set ? value : Object.entries(value);
    // A Set's `entries()` gives pairs of the same value twice, which fits the name and member
    // pairs of Maps and plain objects.
    const entries = members instanceof Set ? members.entries() : members;
    for (const [name, member] of entries) found.push([member, `${path}/${String(name)}`]);
  }
}

/**
 * Maps the texts and numbers within an object to their paths. Leaves out short ones, which identify
 * nobody.
 */
const readAll = (start: object) =>
  new Map([...reach(start)].map(([value, path]) => [tell(value), path]));

/**
 * Numbers become strings, so 12345 and "12345" count as the same. 1000 is left out and 1001 is
 * kept. Everything left out shares the empty text, which is already among the guest's texts, as
 * the start object itself yields it, and so never becomes a suspect.
 */
const tell = (value: unknown) =>
  (typeof value === "string" && value.length > 3) || (typeof value === "number" && value > 1000)
    ? String(value)
    : "";

/** Controllers that stay up to date while a page watches them. */
const isForPages = (value: unknown): value is { watch(): Disposer } =>
  value instanceof ChangeNotifier &&
  "watch" in value &&
  typeof value.watch === "function" &&
  value.watch.length === 0;

afterEach(() => vi.unstubAllGlobals());

test("whatever the app knows of a player, none of it is left for the next one", async () => {
  const pass = () => vi.advanceTimersByTimeAsync(3000);
  for (const [name, value] of Object.entries(networkOf(new World()))) vi.stubGlobal(name, value);
  setSiteConfigJson(appConfig);
  const services = configureServiceLocator(new StartupLog());
  const [socket, session] = [services.get(CorvexSocket), services.get(UserSessionController)];
  socket.init();
  await pass();
  const roots = new RootControllers(rootTable, services);
  // Asking for every row creates the lazy controllers too, so the walk covers them all.
  const controllers = new Map(
    rootTable.map(({ type, name }) => [`${type.name} ${name ?? ""}`, roots.find(type, name)]),
  );
  // As if every page were open.
  const found = [...reach(controllers)].map(([value]) => value);
  // The walk is complete before the first `watch`, so it can't be disturbed by what watching
  // changes. The Set keeps a controller with several paths from being watched twice.
  const closePages = [...new Set(found.filter(isForPages))].map((one) => one.watch());
  await pass();

  const ofGuests = readAll(controllers);
  session.loginWithCredentials("demo-history", "demo");
  await pass();
  const ofPlayer = [...readAll(controllers).keys()].filter((value) => !ofGuests.has(value));
  // Proves that the login worked and that the walk sees the player's data. Otherwise the list of
  // suspects could be empty and the last check would pass without testing anything.
  expect(ofPlayer).toContain("demo-history@example.com");
  session.logout();
  await pass();
  const left = readAll(controllers);
  // Compares pairs of path and value, so a failure shows where the leftover sits.
  expect(
    ofPlayer.filter((value) => left.has(value)).map((value) => [left.get(value), value]),
  ).toEqual([]);

  for (const close of closePages) close();
  roots.dispose();
  socket.dispose();
  await pass();
});
