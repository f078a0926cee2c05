import { findWinnerMarket } from "@/core/sport/marketHelpers";
import { useNotifier } from "@/core/state/useNotifier";
import { EachWayLine } from "@/features/racing/components/EachWayLine";
import type { GameSubscriptionController } from "@/features/sport/event/GameSubscriptionController";

const golf = 27;

/** Who wins a golf tournament can be bet on each way, like a race. */
export function GolfEachWayLine({ page }: { readonly page: GameSubscriptionController }) {
  const winner = useNotifier(page, ({ game }) =>
    game?.fields.sport.id === golf ? findWinnerMarket(game.markets) : undefined,
  );
  return winner && <EachWayLine market={winner} isFull />;
}
