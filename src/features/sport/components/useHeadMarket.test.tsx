/*
 * Tests which market a card shows as its game changes. `gameWith` builds a game through a real
 * `SportTreeStore`, `Card` renders only the key of the market that the hook returns, and each
 * `rerender` plays a push or a recycled card.
 */
import { render } from "@testing-library/react";
import { expect, test } from "vitest";
import type { HeadMarketFilter } from "@/core/sport/HeadMarketFilter";
import { SportTreeStore } from "@/core/sport/SportTreeStore";
import { useHeadMarket } from "./useHeadMarket";

/** `counts` holds the number of outcomes of each market. */
function gameWith(counts: Readonly<Record<string, number>>, id = 7) {
  // `{ TOTALS: 2 }` becomes market 0 with outcomes 0 and 1, each at price 2; a market that is not
  // named does not exist. The inner `id` is that of an outcome and hides the game's.
  const markets = Object.entries(counts).map(([display_key, count], index) => {
    const events = Array.from({ length: count }, (_, id) => [id, { id, price: 2 }]);
    return [index, { id: index, display_key, event: Object.fromEntries(events) }];
  });
  const game = { [id]: { id, market: Object.fromEntries(markets) } };
  const store = new SportTreeStore();
  // The store expects the whole tree, so the game is wrapped in one sport, region and competition.
  store.replaceAll({ sport: { 1: { id: 1, region: { 1: { competition: { 1: { game } } } } } } });
  return store.find(id)!;
}

interface Props {
  readonly game: ReturnType<typeof gameWith>;
  readonly chosen?: HeadMarketFilter;
}

const Card = ({ game, chosen }: Props) => useHeadMarket(game, chosen)?.displayKey;

/**
 * Both games have the id 7, so changing from one to the other is an update of the same game. Only
 * `open` has a `WINNER` market.
 */
const closed = gameWith({ TOTALS: 2, HANDICAP: 5 });
const open = gameWith({ WINNER: 3, TOTALS: 2, HANDICAP: 5 });

test("a card shows the market that is open on mount, and keeps it until recycled for another game", () => {
  const { container, rerender } = render(<Card game={closed} />);
  expect(container.textContent).toBe("TOTALS");
  rerender(<Card game={open} />);
  expect(container.textContent).toBe("TOTALS");
  // The id 8 makes this another game, so the card chooses anew. When that game then loses its
  // `WINNER` market, the card stays empty rather than switch to `TOTALS`.
  rerender(<Card game={gameWith({ WINNER: 2, TOTALS: 2 }, 8)} />);
  expect(container.textContent).toBe("WINNER");
  rerender(<Card game={gameWith({ TOTALS: 2 }, 8)} />);
  expect(container.textContent).toBe("");
});

test("a card whose markets are all closed shows the first that opens, and keeps it", () => {
  const { container, rerender } = render(<Card game={gameWith({})} />);
  rerender(<Card game={closed} />);
  expect(container.textContent).toBe("TOTALS");
  rerender(<Card game={open} />);
  expect(container.textContent).toBe("TOTALS");
});

test("where the player chooses the market, no card shows another", () => {
  const { container } = render(<Card game={closed} chosen="winner" />);
  expect(container.textContent).toBe("");
});
