/*
 * Plays through the pages that could pass on a login's token and records whatever leaves the app:
 * socket messages, requests, console output, analytics, opened windows, and the addresses and
 * messages of embedded sites. At the end it searches these records for the token and compares the
 * places where it turned up with a fixed list. The recorders must be in place before enterWorld
 * starts the app, or the first messages would be missed.
 */
import { act, cleanup, fireEvent, screen } from "@testing-library/react";
import { afterEach, expect, test, vi } from "vitest";
import { NetworkLog } from "@/core/backend/NetworkLog";
import { StartupLog } from "@/core/diagnostics/StartupLog";
import type { PageName } from "@/core/navigation/pages";
import { connectOutsideServices } from "@/core/platform/outsideServices";
import { enterWorld } from "~tests/enterWorld";
import { watchWebFrame } from "~tests/watchWebFrame";
import { World } from "../../sandbox/World";
import { networkOf } from "../../tests/phones/network";

/** The pages to open. Some embed sites that get the player's login token. */
const pages: readonly PageName[] = [
  "AchievementsPage",
  "AchievementsWebPage",
  "LoyaltyProgramPage",
  "LoyaltyV2Page",
  "LoyaltyMarketplacePage",
  "LoyaltyExchangeShopPage",
  "LoyaltyExchangePointsPage",
  "NftRewardsPage",
  "NftWithdrawalPage",
];

afterEach(() => vi.unstubAllGlobals());

test("the token of a login goes to the backend, its feeds and the partner's sites, and nowhere else", async () => {
  const world = new World();
  // Pairs of a place and what went there. A place is a socket's address, a site's origin or a
  // plain word such as "console".
  const found: (readonly [place: string, what: unknown])[] = [];
  const note =
    (place: string) =>
    (...what: readonly unknown[]) =>
      void found.push([place, what]);
  const network = networkOf(world);
  // Records each message under the socket's address, then sends it on, so the app still gets its
  // answers.
  class WatchedSocket extends network.WebSocket {
    override send(text: string) {
      found.push([this.url, text]);
      super.send(text);
    }
  }
  vi.stubGlobal("WebSocket", WatchedSocket);
  vi.stubGlobal("fetch", (...request: Parameters<typeof network.fetch>) => {
    found.push(["http", request]);
    return network.fetch(...request);
  });
  for (const level of ["log", "info", "warn", "error"] as const) {
    vi.spyOn(console, level).mockImplementation(note("console"));
  }
  connectOutsideServices({
    analytics: { logEvent: note("analytics"), setUser: note("analytics") },
  });
  const frame = watchWebFrame();
  const pass = () => act(() => vi.advanceTimersByTimeAsync(3000));

  const log = new StartupLog();
  const { services, show, leave } = await enterWorld(world, pass, log);
  const player = world.players.get("demo")!;
  player.bets.set(1, { id: 1 });
  world.advance(6000);
  await pass();

  // Notes the address under its origin and opens nothing. An address that carries the token is
  // thus found like a message that does.
  vi.spyOn(window, "open").mockImplementation((address) => {
    found.push([new URL(`${address}`).origin, address]);
    return null;
  });

  await show("AchievementDetailsPage", { achievementKey: "first_bet" });
  for (const name of pages) await show(name, { place: "menu" });
  await pass();
  expect(screen.getAllByText("Off the mark")).not.toEqual([]);
  expect(screen.getByText("LOYALTY_PROGRAM.EXCHANGE_PAGE.AMOUNT")).toBeTruthy();
  fireEvent.click(screen.getByText("NFT_REWARDS.BUTTON_CLAIM"));
  // These two pages post a token to the site that they embed: the league centre posts the login's token,
  // the messenger one that is only for its site.
  await show("LeagueCentrePage");
  await pass();
  // Reports the last address that was started as loaded, since the page posts its token only to a
  // loaded site.
  frame.props.onLoad?.(frame.started.at(-1) ?? "", "");
  await show("SocialMessengerPage");
  await pass();
  // Plays the part of the embedded site, which says that it is ready. The messenger page then
  // posts its own token.
  frame.props.onMessage?.("social-iframe-", '{"type":"social-iframe-initiated"}');
  for (const [message, site] of frame.post.mock.calls) found.push([site, message]);
  for (const address of frame.started) found.push([new URL(address).origin, address]);
  found.push(["logs", [services.get(NetworkLog).entries, log]]);

  // Searches the JSON form, so a secret is also found deep inside an object or in the middle of an
  // address.
  const findPlaces = (secret: string) =>
    found.filter(([, what]) => JSON.stringify(what).includes(secret));
  const places = findPlaces(player.token);
  // The messenger's token may turn up at its own site only, so one copy in a log or a request
  // fails the test.
  const proofs = findPlaces("jwe-of-demo").map(([place]) => place);
  expect([...new Set(proofs)]).toEqual(["https://social.localhost:4100"]);
  // Without a token for the player, the search above would prove nothing.
  expect(player.token).not.toBe("");
  // Leaves out the backend's main socket: it gets the token, too, when a login is restored.
  const others = places.flatMap(([place]) => (place.endsWith("/socket") ? [] : [place]));
  // The order counts: a Set keeps the order of first appearance. Messages to embedded sites are
  // added to the records before the started addresses, so the league's site comes before the
  // achievements' site.
  expect([...new Set(others)]).toEqual([
    "ws://localhost:4100/api",
    "https://vimbo.localhost:4100",
    "https://league.localhost:4100",
    "https://achievements.localhost:4100",
  ]);
  cleanup();
  leave();
});
