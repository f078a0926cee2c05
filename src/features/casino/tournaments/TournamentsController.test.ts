/*
 * Exercises loading, filtering, reloading and joining of tournaments against a fake backend, with
 * timers that the tests advance by hand. Each test gets its controller from `open`, which asks for
 * both lists at once, so requests are already waiting when the test answers them. After an answer,
 * `settle` must run before the lists are compared, because they take it in asynchronously.
 * `takeSent` is also called just to drop earlier requests, so that the next call counts new ones
 * only. The expected results place the start of the clock at 18:00:00 on 2026-03-14.
 */
import { expect, test, vi } from "vitest";
import type { Backend } from "@/core/backend/Backend";
import type { JsonObject } from "@/core/backend/protocol";
import type { CmsClient } from "@/core/content/CmsClient";
import { setCurrentUserId } from "@/core/session/currentUserId";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePlayer } from "~tests/FakePlayer";
import { faultTest } from "~tests/faultTest";
import { takeErrors } from "~tests/reportedErrors";
import { CasinoCatalog } from "../catalog/CasinoCatalog";
import { parseTournament } from "./Tournament";
import { defaultTournamentFilter, type TournamentFilter } from "./TournamentFilter";
import { TournamentRepository } from "./TournamentRepository";
import { TournamentsController } from "./TournamentsController";

/** The casino offers those with even ids. */
const repository = {
  // Of the ids 2, 3 and 4, this leaves 2 and 4, so an odd id in an answer tests the casino's own
  // choice.
  fetchAvailableTournamentIds: async (ids: readonly number[]) => ids.filter((id) => id % 2 === 0),
} as unknown as TournamentRepository;

/**
 * `start` comes first, so that the controller already listens to its lists when `watch` loads
 * them. Without a watcher, neither timers nor a new filter would reload anything. The caller must
 * dispose of the result.
 */
function open(backend: Backend, offers = repository) {
  const tournaments = new TournamentsController(backend, new FakePlayer(), offers);
  tournaments.start();
  tournaments.watch();
  return tournaments;
}

/**
 * `rest` is spread last, so a test can replace any field, even with an unreadable value. Stage 2
 * passes the default filter.
 */
const item = (Id: number, rest: JsonObject = {}): JsonObject => ({
  Id,
  Name: `T${Id}`,
  Stage: 2,
  ...rest,
});
const idsOf = (list: { tournaments: readonly { id: number }[] }) =>
  list.tournaments.map(({ id }) => id);
/**
 * Advancing by 0 ms leaves the clock where it is, but lets waiting promises and timers that are
 * already due run.
 */
const settle = () => vi.advanceTimersByTimeAsync(0);

test("joining costs its fee once, whatever goes wrong", async () => {
  await faultTest({
    command: "join_to_tournament",
    start(backend) {
      const tournaments = open(backend);
      const tournament = parseTournament(item(74), "casino");
      return {
        tap: () => tournaments.join(tournament, "casino"),
        isToldDone: () => tournaments.hasJoined(tournament),
        dispose: () => tournaments.dispose(),
      };
    },
    // Counts the player's money movements in the fake world, so a fee taken twice shows even if
    // the controller reports a single join.
    countDone: (world) => world.players.get("demo")?.movements.length ?? 0,
  });
});

test("shows what can be read and what the casino offers, and what's there while it loads", async () => {
  const backend = new FakeBackend();
  const tournaments = open(backend);
  // Only 2 and 6 remain: 3 is odd, 4 has a name that isn't text, and the second 2 is a duplicate.
  // A missing start date doesn't remove a tournament.
  backend.answer("GET_CASINO_TOURNAMENT_LIST", {
    result: [item(2), item(3), item(4, { Name: [] }), item(2), item(6, { StartDate: null })],
  });
  backend.refuse("GET_SPORT_TOURNAMENT_LIST");
  await settle();
  expect(takeErrors()).toHaveLength(1);
  expect([idsOf(tournaments.casino), tournaments.sport.status]).toEqual([[2, 6], "error"]);

  backend.takeSent();
  // This is the controller's pause after an error. Only the sport list failed, but the retry loads
  // both, hence two requests.
  vi.advanceTimersByTime(30_000);
  expect(backend.takeSent()).toHaveLength(2);
  // The answer for the former filter must be ignored.
  tournaments.applyFilter({ ...defaultTournamentFilter, statuses: ["finished"] });
  // Two casino requests are open by now: the retry's and the new filter's. Tournament 8 answers
  // the older one, so the list stays empty and goes on loading.
  backend.answer("GET_CASINO_TOURNAMENT_LIST", { result: [item(8)] });
  await settle();
  expect([idsOf(tournaments.casino), tournaments.casino.status]).toEqual([[], "loading"]);
  tournaments.dispose();
});

test.each([
  [["2"], [2]],
  [null, []],
  // A malformed answer leaves out no tournament.
  [[{ id: 2 }], [2, 3]],
])("of two tournaments, a casino that offers %j has %j", async (offered, shown) => {
  // Here the real repository runs on a fake content client, to test how it reads the casino's
  // offer: the text "2" must match the number 2, and null means that nothing is offered.
  const cms = { fetchCmsJson: async () => offered } as unknown as CmsClient;
  const backend = new FakeBackend();
  const tournaments = open(backend, new TournamentRepository(cms, new CasinoCatalog(cms)));
  backend.answer("GET_CASINO_TOURNAMENT_LIST", { result: [item(2), item(3)] });
  await settle();
  expect(idsOf(tournaments.casino)).toEqual(shown);
  tournaments.dispose();
});

/**
 * The parameters of a casino request with the default filter. Each case below lists only what
 * differs. `toEqual` treats an undefined property as absent, so `type_id: undefined` means that
 * the request names no type.
 */
const usual = { product_type_id: 1, registration_started: true, type_id: 1, stage_list: [3, 2] };

test.each<[Partial<TournamentFilter>, JsonObject, number[]]>([
  [{ types: ["classic", "ticketBased"] }, { type_id: undefined }, [10, 12]],
  [{ statuses: ["finished"] }, { stage_list: [1] }, [14]],
  [{ statuses: ["all"], types: ["ticketBased"] }, { stage_list: [], type_id: 2 }, [12]],
  [
    { statuses: [], registrationStarted: false, registrationFinished: true },
    { stage_list: [], registration_started: undefined },
    [14, 18],
  ],
])("the filter %j", async (changes, params, shown) => {
  const backend = new FakeBackend();
  const tournaments = open(backend);
  // The casino's request is the first of the two, since the controller loads that list before the
  // sport one.
  expect(backend.takeSent()[0]?.params).toEqual(usual);
  tournaments.applyFilter({ ...defaultTournamentFilter, ...changes });
  const [request] = backend.takeSent();
  expect(request?.params).toEqual({ ...usual, ...params });
  const dates = {
    RegistrationStartDate: "2026-03-01T00:00:00",
    RegistrationEndDate: "2026-03-14T18:00:01",
    TypeId: 1,
  };
  // Answers by request id, because the casino request of the default filter is still open too. All
  // five items come back whatever was asked, so the app itself must filter them: by default 16 is
  // hidden, as its registration starts a second from now, and 18, as its registration ended a
  // second ago.
  backend.answer(request?.rid ?? "", {
    result: [
      item(10, dates),
      item(12, { ...dates, TypeId: 2 }),
      item(14, { ...dates, Stage: 1, RegistrationEndDate: "2026-03-14T17:59:59" }),
      item(16, { ...dates, Stage: 3, RegistrationStartDate: "2026-03-14T18:00:01" }),
      item(18, { ...dates, RegistrationEndDate: "2026-03-14T17:59:59" }),
    ],
  });
  await settle();
  expect(idsOf(tournaments.casino)).toEqual(shown);
  tournaments.dispose();
});

test("visible lists reload when a registration ends or a tournament begins", async () => {
  const backend = new FakeBackend();
  const tournaments = open(backend);
  const dates = { RegistrationEndDate: "2026-03-14T18:10:00", StartDate: "2026-06-01T00:00:00" };
  // Answers both lists with the same dates, then drops what was sent so far, so that later checks
  // see only requests made by a timer.
  const answer = async () => {
    for (const name of ["CASINO", "SPORT"])
      backend.answer(`GET_${name}_TOURNAMENT_LIST`, { result: [item(2, dates)] });
    await settle();
    backend.takeSent();
  };
  await answer();
  // Ten minutes lead exactly to the end of the registration at 18:10:00. The reload is due 3
  // seconds after that date, at 603,000 ms, so nothing is sent yet, but it falls within the next 5
  // seconds.
  vi.advanceTimersByTime(600_000);
  expect(backend.takeSent()).toEqual([]);
  vi.advanceTimersByTime(5000);
  expect(backend.takeSent()).toHaveLength(2);
  // A timer for months would overflow, and run at once.
  await answer();
  // Only the start in June still lies ahead. The controller waits a day at most, so an hour later
  // nothing may have been sent.
  vi.advanceTimersByTime(3_600_000);
  expect(backend.takeSent()).toEqual([]);
  tournaments.dispose();
});

test("what a player has joined goes with the login", async () => {
  const backend = new FakeBackend();
  setCurrentUserId("1");
  const tournaments = open(backend);
  backend.answer("GET_SPORT_TOURNAMENT_LIST", { result: [item(2, { IsParticipated: true })] });
  await settle();
  const [tournament] = tournaments.sport.tournaments;
  // Asks about the same tournament object before and after the change of user. `hasJoined`
  // compares its participant with the current user, so the answer changes without a reload.
  const isIn = () => tournament && tournaments.hasJoined(tournament);
  expect(isIn()).toBe(true);
  setCurrentUserId("2");
  expect(isIn()).toBe(false);
  tournaments.dispose();
});
