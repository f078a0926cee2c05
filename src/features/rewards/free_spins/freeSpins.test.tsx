/*
 * Checks free spins from the backend's answers to what the player sees and what is sent back. Each
 * test builds a controller on a fake backend, feeds it answers by request id, and renders one
 * component with that controller. Texts are found by their translation keys. The controller is
 * disposed of at the end of each test, which ends what it still has running.
 */
import { act, cleanup, fireEvent, screen } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { parseCasinoGame } from "@/core/content/parseCasinoGame";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { TileSelection } from "@/features/casino/catalog/TileSelection";
import { createBonuses } from "~tests/createBonuses";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePlayer } from "~tests/FakePlayer";
import { renderWith } from "~tests/renderWith";
import { BonusesController } from "../BonusesController";
import { ClaimFreeSpinsButton } from "./components/ClaimFreeSpinsButton";
import { FreeSpinList } from "./components/FreeSpinList";
import { FreeSpinsDetails } from "./components/FreeSpinsDetails";
import { FreeSpinsGame } from "./components/FreeSpinsGame";

/**
 * The base of the backend's entries; tests add `Id` and `AcceptanceType`. An expiration of 0
 * doesn't count as expired: in the first test, such spins still offer their claim button.
 */
const spins = {
  Name: "Friday spins",
  Description: "",
  Amount: 20,
  ClientBonusExpirationDate: 0,
  StartDate: 0,
  EndDate: 0,
  ExternalId: 91,
  PartnerBonusId: 91,
};

// Spins 1 and 3 get the button: 3 expired just a minute ago, so the backend may decide. Spins 2
// aren't new, and 4 expired a day ago. The expired label goes to 3 and 4, so spins 3 have both.
test("only new spins can be claimed: whether in time, the backend knows, but not long after", () => {
  const backend = new FakeBackend();
  const bonuses = createBonuses(backend);
  const now = Date.now() / 1000;
  act(() => {
    bonuses.freeSpins.load();
    backend.answer("GET_NEW_FREE_SPINS", {
      details: [
        { ...spins, Id: 1, AcceptanceType: 0 },
        { ...spins, Id: 2, AcceptanceType: 1 },
        { ...spins, Id: 3, AcceptanceType: 0, ClientBonusExpirationDate: now - 60 },
        { ...spins, Id: 4, AcceptanceType: 0, ClientBonusExpirationDate: now - 86_400 },
      ],
    });
  });
  renderWith([bonuses, new TileSelection()], <FreeSpinList list="unclaimed" />);
  expect(screen.getAllByText("Friday spins")).toHaveLength(4);
  expect(screen.getAllByText("BONUSES.BONUS_PAGE.CLAIM_ALERT.BUTTON")).toHaveLength(2);
  expect(screen.getAllByText("BONUSES.BONUS_PAGE.EXPIRED")).toHaveLength(2);
  act(() => bonuses.dispose());
});

test("only spins that can be played lead into their game: without them it costs own money", async () => {
  const backend = new FakeBackend();
  const game = { ...parseCasinoGame({ id: 5, name: "Copper Comet" }), image: "/comet.png" };
  const bonuses = new BonusesController(backend, new FakePlayer(), {
    fetchGame: async () => game,
    verifyIdentity: () => undefined,
  });
  const past = Date.now() / 1000 - 60;
  // Awaited, so that the promise of `fetchGame` settles and the game is stored before anything is
  // rendered.
  await act(async () => {
    bonuses.freeSpins.load();
    backend.answer("GET_NEW_FREE_SPINS", { details: [{ ...spins, Id: 1, AcceptanceType: 0 }] });
    backend.answer("GET_ACTIVATED_FREE_SPINS", {
      details: [
        { ...spins, Id: 2, AcceptanceType: 2 },
        { ...spins, Id: 3, AcceptanceType: 2, ClientBonusExpirationDate: past },
      ],
    });
    // Must follow the lists, because the game is requested only once a list has arrived. One
    // answer serves all three spins, since they share the definition 91.
    backend.answer("GET_FREE_SPIN_GAME_ID91", { details: { Result: [5] } });
  });
  // Spins 1 are unclaimed and 3 have expired, so only 2 may show a game that can be tapped.
  for (const id of [1, 2, 3]) {
    const found = bonuses.freeSpins.find(id)!;
    const view = <FreeSpinsGame spins={found} place="free_spin_card" />;
    renderWith([bonuses, new TileSelection()], view);
    expect(screen.queryAllByRole("button", { name: "Copper Comet" })).toHaveLength(
      id === 2 ? 1 : 0,
    );
    // Without this, the tile of spins 2 would still be on the screen and be counted for spins 3.
    cleanup();
  }
  bonuses.dispose();
});

test("a list reloads when its page gains focus: the player may have played some", () => {
  const backend = new FakeBackend();
  const bonuses = createBonuses(backend);
  renderWith([bonuses], <FreeSpinList list="activated" />);
  // Timers are faked here, so a delayed reload runs only when they are advanced.
  act(() => vi.advanceTimersByTime(50));
  expect(backend.takeSent().map(({ rid }) => rid)).toEqual(["GET_ACTIVATED_FREE_SPINS"]);
  act(() => bonuses.dispose());
});

test("their details reload, too: the player may come back from the game with none left", () => {
  const backend = new FakeBackend();
  const bonuses = createBonuses(backend);
  act(() => {
    bonuses.freeSpins.load();
    backend.answer("GET_ACTIVATED_FREE_SPINS", {
      details: [{ ...spins, Id: 1, AcceptanceType: 2 }],
    });
  });
  // Drops the requests of the first load, so that what is taken below was sent after rendering.
  backend.takeSent();
  renderWith(
    [bonuses, new TileSelection()],
    <FreeSpinsDetails spins={bonuses.freeSpins.find(1)!} />,
  );
  act(() => vi.advanceTimersByTime(50));
  // `toContain` rather than an exact list, because this reload covers both lists and may send
  // other requests too.
  expect(backend.takeSent().map(({ rid }) => rid)).toContain("GET_ACTIVATED_FREE_SPINS");
  act(() => bonuses.dispose());
});

test("their page closes with the yes, and stays with the no", () => {
  const backend = new FakeBackend();
  const bonuses = createBonuses(backend);
  act(() => {
    bonuses.freeSpins.load();
    backend.answer("GET_NEW_FREE_SPINS", { details: [{ ...spins, Id: 1, AcceptanceType: 0 }] });
  });
  const onClaim = vi.fn();
  renderWith(
    [bonuses],
    <ClaimFreeSpinsButton spins={bonuses.freeSpins.find(1)!} style="secondary" onClaim={onClaim} />,
  );
  backend.takeSent();
  // "No" comes first, and the calls are counted across both rounds: 0 after the refusal, 1 after
  // the consent.
  const closed = ["CANCEL_BUTTON", "OK_BUTTON"].map((choice) => {
    act(() => vi.advanceTimersByTime(1000));
    fireEvent.click(screen.getByText("BONUSES.BONUS_PAGE.CLAIM_ALERT.BUTTON"));
    // Kept in a variable, because its action is pressed after the alert has been closed.
    const alert = alertQueue.alerts.at(-1)!;
    alertQueue.close(alert);
    act(() => alert.actions.find(({ label }) => label.endsWith(choice))?.onPressed?.());
    return onClaim.mock.calls.length;
  });
  expect(closed).toEqual([0, 1]);
  // A single order for two taps shows that the refusal sent nothing. It names both the definition,
  // 91, and the player's own spins, 1.
  expect(backend.takeSent().map(({ command, params }) => [command, params])).toEqual([
    ["claim_bonus", { bonus_id: 91, client_bonus_id: 1 }],
  ]);
  act(() => bonuses.dispose());
});
