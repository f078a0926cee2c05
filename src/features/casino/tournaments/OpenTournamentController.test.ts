/*
 * Runs the tournament page's controller against a simulated backend, from connecting the socket to
 * the state that the page shows. Each test calls `open`, moves the fake clock on so that answers
 * arrive, checks the controller and finally calls `end`. The cases cover where a tournament is
 * found, a broken connection, and changes while the page is open.
 */
import { expect, test, vi } from "vitest";
import { CorvexSocket } from "@/core/backend/CorvexSocket";
import { NetworkLog } from "@/core/backend/NetworkLog";
import { setCurrentUserId } from "@/core/session/currentUserId";
import { channelTo } from "~tests/channelTo";
import { FakePlayer } from "~tests/FakePlayer";
import { World } from "../../../../sandbox/World";
import { OpenTournamentController } from "./OpenTournamentController";
import type { TournamentRepository } from "./TournamentRepository";
import { TournamentsController } from "./TournamentsController";

/**
 * Offers every id it's asked about, so `TournamentList` drops nothing as unavailable. A test that
 * loads the games would need `fetchTournamentGames` as well.
 */
const repository = {
  fetchAvailableTournamentIds: async (ids: readonly number[]) => ids,
} as unknown as TournamentRepository;

async function open(id: number, prepare = (_world: World) => {}) {
  const world = new World();
  const socket = new CorvexSocket(channelTo(world), "uid", new NetworkLog());
  socket.init();
  await vi.advanceTimersByTimeAsync(100);
  // Runs once the socket has had time to connect but before the controllers exist, so a fault
  // added here meets their first requests.
  prepare(world);
  const tournaments = new TournamentsController(socket, new FakePlayer(), repository);
  const page = new OpenTournamentController(socket, repository, tournaments);
  page.open(id);
  await vi.advanceTimersByTimeAsync(100);
  const end = () => {
    // Users go before what they use: the page listens to the tournaments, and both send through
    // the socket.
    for (const part of [page, tournaments, socket]) part.dispose();
    // Lets the sandbox notice that the socket has closed.
    vi.runOnlyPendingTimers();
  };
  return { page, tournaments, socket, world, end };
}

test.each([
  ["in the list", 71, "casino", 5],
  ["of sport", 78, "sport", 5],
  ["left out by the filter", 76, "casino", 5],
  ["unknown", 5, undefined, undefined],
])("opens by nothing but the id of one that is %s", async (_, id, type, prizes) => {
  const { page, end } = await open(id);
  const { tournament, details, status } = page;
  // The type shows that the entry came from a list, since one parsed from the details has none.
  // For an unknown id, `type && id` is `undefined`, too.
  expect([tournament?.id, tournament?.tournamentType]).toEqual([type && id, type]);
  expect(details.value?.prizes.length).toBe(prizes);
  expect(status).toBe(type ? "loaded" : "gameNotFound");
  end();
});

test("loads after a reconnect", async () => {
  const { page, end } = await open(71, (world) => world.faults.add({ kind: "break" }));
  expect([page.status, page.tournament]).toEqual(["loading", undefined]);
  await vi.advanceTimersByTimeAsync(10_000);
  expect([page.tournament?.id, page.details.status]).toEqual([71, "loaded"]);
  end();
});

test("one that has ended while its page is open says so", async () => {
  const { page, tournaments, world, end } = await open(71);
  // From here on the filtered list is empty, and the unfiltered one has the tournament with
  // another stage. The page has to notice the loss and search the unfiltered lists, as it
  // otherwise keeps the entry it had.
  world.command("get_tournament_list", ({ registration_started: isFiltered }) => ({
    result: isFiltered ? [] : [{ Id: 71, Stage: 1 }],
  }));
  tournaments.loadTournaments();
  await vi.advanceTimersByTimeAsync(100);
  expect(page.tournament?.stage).toBe("finished");
  end();
});

test("a tournament that the filter leaves out reloads once the player has joined it", async () => {
  const { page, tournaments, socket, end } = await open(74);
  socket.request({ command: "login", params: { username: "demo", password: "demo" } }, () => {});
  await vi.advanceTimersByTimeAsync(100);
  // Must precede the reload after joining: `parseTournament` takes `participantId` from the
  // current user at the moment it parses.
  setCurrentUserId("1001");
  expect(page.tournament?.joinedPlayersCount).toBe(40);
  if (page.tournament) tournaments.join(page.tournament, "deeplink");
  await vi.advanceTimersByTimeAsync(100);
  // Tournament 74 comes from the unfiltered lists, so the count rises from 40 to 41 only if the
  // page searches these again when the casino list reloads.
  expect(page.tournament).toMatchObject({ joinedPlayersCount: 41, participantId: "1001" });
  end();
});
