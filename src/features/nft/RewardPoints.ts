import type { Decimal } from "decimal.js";
import type { Backend } from "@/core/backend/Backend";
import { BackendResource } from "@/core/backend/BackendResource";
import { type ClientReward, readClientReward } from "./ClientReward";
import { buildGetClientRewardsCommand } from "./nftRequests";

/**
 * The player's points at one partner. If they can't be reloaded after an order, its price is subtracted
 * from the last known points.
 */
export class RewardPoints extends BackendResource<ClientReward | undefined> {
  private asked = 0;
  /** Number of the latest request that was answered. */
  private answered = 0;

  constructor(backend: Backend, partnerId: () => number) {
    const buildRequest = () => {
      this.asked += 1;
      return buildGetClientRewardsCommand(partnerId());
    };
    const read = (answer: Parameters<typeof readClientReward>[0]) => {
      this.answered = this.asked;
      return readClientReward(answer);
    };
    super(backend, buildRequest, read, undefined);
  }

  /**
   * Call it when an order is sent. Returns a function that subtracts the order's price from the known
   * points, for when they aren't reloaded. It does nothing if they were requested after the order: such
   * an answer includes it already.
   */
  beginOrder(): (points: Decimal) => void {
    const { asked } = this;
    return (points) => {
      if (!this.value || this.answered > asked) return;
      this.replace({ ...this.value, amount: this.value.amount.minus(points) });
    };
  }
}
