import type { Backend } from "@/core/backend/Backend";
import { MoneyRequests } from "@/core/backend/MoneyRequests";
import { verifyLocation } from "@/core/navigation/verifyLocation";
import { unknownBetPrompt } from "./unknownBetPrompt";

/** Every bet leaves through one. Where a brand has to know it, the player's place is checked meanwhile. */
export class BetRequests<Id extends number | string> extends MoneyRequests<Id> {
  constructor(backend: Backend) {
    super(backend, unknownBetPrompt);
  }

  override send(...bet: Parameters<MoneyRequests<Id>["send"]>) {
    verifyLocation("bet");
    super.send(...bet);
  }
}
