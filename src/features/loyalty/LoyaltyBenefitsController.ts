import { KeptResponse } from "@/core/http/KeptResponse";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { fetchLoyaltyGroups, type LoyaltyLevelGroup } from "./fetchLoyaltyGroups";

/** What the loyalty programme consists of. */
export class LoyaltyBenefitsController extends ChangeNotifier {
  readonly groups: KeptResponse<readonly LoyaltyLevelGroup[]>;

  constructor(fetchGroups = fetchLoyaltyGroups) {
    super();
    this.groups = new KeptResponse(fetchGroups, [], "loyalty levels");
    this.include(this.groups);
  }

  start() {
    this.groups.load();
  }
}
