import type { Backend } from "@/core/backend/Backend";
import { MoneyRequests } from "@/core/backend/MoneyRequests";
import { verifyLocation } from "@/core/navigation/verifyLocation";
import { unknownBetPrompt } from "./unknownBetPrompt";

/**
 * Sends all orders for bets. For brands that have to know where players bet, it also starts a check of
 * the location, which the order doesn't wait for.
 */
export class BetRequests<Id extends number | string> extends MoneyRequests<Id> {
  constructor(backend: Backend) {
    super(backend, unknownBetPrompt);
  }

  override send(...bet: Parameters<MoneyRequests<Id>["send"]>) {
    verifyLocation("bet");
    super.send(...bet);
  }
}
