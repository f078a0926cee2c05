import type { Backend } from "@/core/backend/Backend";
import { MoneyRequests } from "@/core/backend/MoneyRequests";
import { verifyLocation } from "@/core/navigation/verifyLocation";
import { unknownBetPrompt } from "./unknownBetPrompt";

/**
 * Sends all orders for bets. Brands that have to know where players bet check the location at the same
 * time.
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
