import type { Decimal } from "decimal.js";
import type { Backend } from "@/core/backend/Backend";
import { BackendResource } from "@/core/backend/BackendResource";
import { type ClientReward, readClientReward } from "./ClientReward";
import { buildGetClientRewardsCommand } from "./nftRequests";

/** What a player has at one partner, also between two answers of the backend. */
export class RewardPoints extends BackendResource<ClientReward | undefined> {
  private asked = 0;
  /** The question whose answer is kept. */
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
   * For an order that leaves now. The result takes off what it has cost: where nobody asks for the rest, or
   * no answer comes, it's known all the same. Points that were asked for since then are without it already.
   */
  beginOrder(): (points: Decimal) => void {
    const { asked } = this;
    return (points) => {
      if (!this.value || this.answered > asked) return;
      this.replace({ ...this.value, amount: this.value.amount.minus(points) });
    };
  }
}
