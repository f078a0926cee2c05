import type { Backend } from "@/core/backend/Backend";
import { BackendResource } from "@/core/backend/BackendResource";
import type { JsonObject } from "@/core/backend/protocol";
import type { CasinoGame } from "@/core/content/CasinoGame";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { UserSessionController } from "@/features/auth/UserSessionController";
import { type Bonus, bonusKey, parseBonusList } from "./bonuses/Bonus";
import { BonusOrders } from "./bonuses/BonusOrders";
import { type CasinoBonusDetails, parseCasinoBonusDetails } from "./bonuses/CasinoBonusDetails";
import { BonusCodes } from "./codes/BonusCodes";
import { FreeSpins } from "./free_spins/FreeSpins";
import { BonusHistory } from "./history/BonusHistory";
import { listResource, reuseEqual } from "./listResource";
import { markExpiredGifts } from "./markExpiredGifts";
import { BonusRequests } from "./requests/BonusRequests";
import { parseSportBonusRules, type SportBonusRule } from "./SportBonusRule";

const buildBonusesRequest = (isForSport: boolean, rid: string) => ({
  command: "get_bonus_details",
  params: { free_bonuses: isForSport },
  rid,
});

const ask = (command: string, rid: string) => ({ command, params: {}, rid });

const requests = {
  casino: buildBonusesRequest(false, "GET_CASINO_BONUSES"),
  sport: buildBonusesRequest(true, "GET_SPORT_BOOKS"),
  details: ask("get_casino_bonuse_details", "GET_CASINO_BONUS_DETAILS"),
  rules: ask("get_sport_bonus_rules", "GET_SPORT_BONUS_RULES"),
};

const isEmpty = (data: JsonObject) => Object.keys(data).length === 0;

/** The other features that bonuses use. */
export interface BonusServices {
  /** `undefined` if the catalogue no longer has the game. */
  fetchGame(id: string, signal: AbortSignal): Promise<CasinoGame | undefined>;
  /** Starts the verification of the player's identity. */
  verifyIdentity(): void;
}

/**
 * The player's bonuses, free spins and everything around them. Each list has a loading status of its
 * own.
 */
export class BonusesController extends ChangeNotifier {
  readonly casinoBonuses: BackendResource<readonly Bonus[]>;
  readonly sportBonuses: BackendResource<readonly Bonus[]>;
  /** How far the player has got with one of the casino bonuses. */
  readonly casinoBonusDetails: BackendResource<CasinoBonusDetails | undefined>;
  /** The rules for bonuses on winning bets. They're the same for everyone, guests included. */
  readonly rules: BackendResource<readonly SportBonusRule[]>;
  readonly freeSpins: FreeSpins;
  readonly history: BonusHistory;
  readonly requests: BonusRequests;
  readonly orders: BonusOrders;
  readonly codes: BonusCodes;

  constructor(
    readonly backend: Backend,
    private readonly session: Pick<UserSessionController, "follow">,
    readonly services: BonusServices,
  ) {
    super();
    this.casinoBonuses = listResource(backend, requests.casino, parseBonusList);
    this.sportBonuses = listResource(backend, requests.sport, parseBonusList);
    this.casinoBonusDetails = new BackendResource<CasinoBonusDetails | undefined>(
      backend,
      requests.details,
      ({ data }) => {
        const { value } = this.casinoBonusDetails;
        return isEmpty(data) ? value : reuseEqual(value, parseCasinoBonusDetails(data));
      },
      undefined,
    );
    this.rules = listResource(backend, requests.rules, ({ details }) =>
      parseSportBonusRules(details, "details"),
    );
    this.freeSpins = new FreeSpins(this);
    this.history = new BonusHistory(this);
    this.requests = new BonusRequests(this);
    this.orders = new BonusOrders(this);
    this.codes = new BonusCodes(this);
    this.include(...this.lists, this.rules, ...this.parts);
  }

  /** Sport bonuses come first. */
  get allBonuses(): readonly Bonus[] {
    return [...this.sportBonuses.value, ...this.casinoBonuses.value];
  }

  /** How many bonuses and free spins wait for the player. */
  get count(): number {
    const lists = [this.freeSpins.unclaimed, this.casinoBonuses, this.sportBonuses];
    return lists.reduce((count, { value }) => count + value.length, 0);
  }

  get sportBonusRules() {
    return this.rules.value;
  }

  private get lists() {
    return [this.casinoBonuses, this.sportBonuses, this.casinoBonusDetails];
  }

  private get parts() {
    return [this.freeSpins, this.history, this.requests, this.orders, this.codes];
  }

  start() {
    for (const list of [this.casinoBonuses, this.sportBonuses]) this.own(markExpiredGifts(list));
    this.own(this.session.follow({ onProfile: this.loadAll, onLogout: () => this.forget() }));
    if (this.rules.status === "init") this.loadSportBonusRules();
  }

  /** The bonus in its current state; `undefined` once the player no longer has it. */
  findBonus({ id, partnerBonusId }: Pick<Bonus, "id" | "partnerBonusId">): Bonus | undefined {
    return this.allBonuses.find((bonus) =>
      id === 0 ? bonus.partnerBonusId === partnerBonusId : bonus.id === id,
    );
  }

  readonly loadAll = () => {
    this.freeSpins.load();
    this.casinoBonuses.load();
    this.sportBonuses.load();
    this.casinoBonusDetails.load();
    this.history.load();
    this.loadSportBonusRules();
  };

  /** The list that contains the bonus. */
  findList(ids: Pick<Bonus, "id" | "partnerBonusId">) {
    const key = bonusKey(ids);
    const isThere = this.casinoBonuses.value.some((bonus) => bonusKey(bonus) === key);
    return isThere ? this.casinoBonuses : this.sportBonuses;
  }

  /** Loads the bonuses and the player's progress. */
  readonly loadCasinoBonuses = () => {
    this.casinoBonuses.load();
    this.casinoBonusDetails.load();
  };

  readonly loadSportBonusRules = () => this.rules.load();

  private forget() {
    // Clears the parts before the lists: the parts listen to the lists, and would take the cleared ones
    // for an update.
    for (const part of this.parts) part.forget();
    // The rules stay: guests bet by them, too.
    for (const list of this.lists) list.clear();
  }
}
