/*
 * Checks that a reload of the casino bonuses re-renders no more cards than it has to. Each bonus
 * is wrapped in a proxy that notes when a card reads its name; the test reloads the list with
 * small changes and compares the noted names. This relies on the controller keeping the same
 * object for an unchanged bonus.
 */
import { act } from "@testing-library/react";
import { expect, test } from "vitest";
import type { JsonObject } from "@/core/backend/protocol";
import { useController } from "@/core/state/useController";
import { createBonuses } from "~tests/createBonuses";
import { FakeBackend } from "~tests/FakeBackend";
import { renderWith } from "~tests/renderWith";
import { BonusesController } from "../../BonusesController";
import { type Bonus, bonusKey } from "../Bonus";
import { BonusCard } from "./BonusCard";

const rendered = new Set<string>();
/**
 * Keyed by the bonus object: a new proxy for the same bonus would look like a changed prop to
 * `memo` and re-render its card.
 */
const watched = new WeakMap<Bonus, Bonus>();

/**
 * Records in `rendered` whose name was read, that is, which cards were rendered. Returns the same proxy for
 * the same bonus.
 */
function watch(bonus: Bonus): Bonus {
  const read = (_: Bonus, key: keyof Bonus) => {
    // `BonusCard` reads `name` on each render, which makes it a usable sign.
    if (key === "name") rendered.add(bonus.name);
    return bonus[key];
  };
  const known = watched.get(bonus) ?? new Proxy(bonus, { get: read as never });
  watched.set(bonus, known);
  return known;
}

/**
 * Constant, since a new object on each render would defeat `memo` as well.
 */
const seen = { place: "casino", location: "casino" } as const;

function Cards() {
  const bonuses = useController(BonusesController, ({ casinoBonuses }) => casinoBonuses.value);
  // The key comes from the bare bonus, so that `Cards` itself doesn't touch the proxy.
  return bonuses.map((bonus) => (
    <BonusCard key={bonusKey(bonus)} bonus={watch(bonus)} seen={seen} />
  ));
}

test("after a reload, only cards whose bonus has changed re-render", () => {
  const backend = new FakeBackend();
  const bonuses = createBonuses(backend);
  const played = { bonus_type: 2, acceptance_type: 2, amount: 50 };
  const first = { ...played, id: 1, name: "first" };
  const second = { ...played, id: 2, name: "second" };
  const third = { ...played, id: 3, name: "third" };
  const load = (list: readonly JsonObject[], wagered: number) => {
    // Forgets earlier renders, so that each call returns the names from its own reload.
    rendered.clear();
    act(() => {
      bonuses.loadAll();
      backend.answer("GET_CASINO_BONUSES", { bonuses: list });
      const details = { wagered_amount: wagered, amount_to_wager: 100 };
      backend.answer("GET_CASINO_BONUS_DETAILS", { ...details, bonus_player_external_id: 3 });
    });
    return [...rendered];
  };
  renderWith([bonuses], <Cards />);
  expect(load([first, second, third], 10)).toEqual(["first", "second", "third"]);
  expect(load([first, second, third], 10)).toEqual([]);
  expect(load([first, { ...second, amount: 40 }, third], 10)).toEqual(["second"]);
  // The second bonus is gone and the first has moved, yet just the third renders: the details
  // belong to id 3, and its wagered amount went from 10 to 20.
  expect(load([third, first], 20)).toEqual(["third"]);
  act(() => bonuses.dispose());
});
