import type { BackendResource } from "@/core/backend/BackendResource";
import type { BonusesController } from "../BonusesController";
import { BonusesPart } from "../BonusesPart";
import { listResource } from "../listResource";
import { type BonusHistoryEntry, parseBonusHistory } from "./BonusHistoryEntry";
import { type BonusHistoryFilter, buildBonusHistoryRequest } from "./BonusHistoryFilter";

/** The movements of the player's bonus money. */
export class BonusHistory extends BonusesPart {
  /** `undefined`: the latest movements of sport bonuses. */
  filter?: BonusHistoryFilter;
  private readonly list: BackendResource<readonly BonusHistoryEntry[]>;

  constructor(bonuses: BonusesController) {
    super(bonuses);
    this.list = listResource(
      bonuses.backend,
      () => buildBonusHistoryRequest(this.filter),
      parseBonusHistory,
    );
    this.include(this.list);
  }

  get status() {
    return this.list.status;
  }

  get entries() {
    return this.list.value;
  }

  readonly load = () => this.list.load();

  applyFilter(filter?: BonusHistoryFilter) {
    this.filter = filter;
    // Movements of the former filter would pass for results of the new one.
    this.list.clear();
    this.load();
  }

  override forget() {
    this.filter = undefined;
    this.list.clear();
  }
}
