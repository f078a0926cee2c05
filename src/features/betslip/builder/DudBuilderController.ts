import type { Backend } from "@/core/backend/Backend";
import { onNewSession } from "@/core/backend/sessionEvents";
import { showToast } from "@/core/feedback/showToast";
import { translate } from "@/core/localization/translate";
import { isNativeDudBuilderSport } from "@/core/sport/dudBuilders";
import type { EventModel } from "@/core/sport/EventModel";
import type { GameModel } from "@/core/sport/GameModel";
import type { MarketModel } from "@/core/sport/MarketModel";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { Disposer } from "@/core/state/Disposer";
import { isSameList } from "@/core/state/isSameList";
import { after } from "@/core/time/timers";
import type { BetslipController } from "../BetslipController";
import type { BetslipSelection } from "../BetslipSelection";
import { keysOfEvent } from "./combinationKeys";
import { type DudBuilderMarket, readDudBuilderMarkets } from "./DudBuilderMarket";
import { toDudBuilderPick } from "./DudBuilderPick";
import type { BuilderMarket, MarketRules } from "./MarketRules";

/** The page's game, and the list of its markets. */
interface OpenGame {
  readonly gameId: number;
  readonly game: GameModel | undefined;
  readonly markets: { setRules(rules: MarketRules): void };
  addListener(listener: () => void): Disposer;
}

const retryDelay = 10_000;

const none: ReadonlySet<number> = new Set();

/**
 * For the page of a game: which outcomes can still be combined with those that the player has picked
 * there. Their combined price comes from the slip (`BetBuilder`).
 */
export class DudBuilderController extends ChangeNotifier {
  /** Whether the game's outcomes can be combined at all. */
  isAvailable = false;
  /** Whether the page shows only what can still be combined. */
  isModeOn = false;
  private page: OpenGame | undefined;
  /** All markets that can be combined, whatever is picked. */
  private markets: readonly DudBuilderMarket[] = [];
  /** Outcomes that can be added to the picks; `undefined` until the first answer. */
  private keys: ReadonlySet<string> | undefined;
  private chosen: readonly BetslipSelection[] = [];
  private refused = none;

  constructor(
    private readonly backend: Backend,
    private readonly betslip: BetslipController,
  ) {
    super();
  }

  start(page: OpenGame) {
    this.page = page;
    this.own(page.addListener(() => this.begin()));
    this.begin();
  }

  /**
   * Turns the bet builder on or off. Turning it on ends quick bet, since a tap can't combine outcomes
   * and bet at once. Turning on quick bet ends the bet builder, too.
   */
  toggleMode() {
    this.isModeOn = !this.isModeOn;
    const { quick } = this.betslip;
    if (this.isModeOn && quick.isOn) quick.setQuickDudEnabled(false);
    this.update();
  }

  isMarketOffered({ marketType, isAvailableForBetBuilder }: BuilderMarket): boolean {
    const isSame = ({ kind }: DudBuilderMarket) => kind.toLowerCase() === marketType.toLowerCase();
    return isAvailableForBetBuilder && (this.markets.length === 0 || this.markets.some(isSame));
  }

  /** Whether the outcome can't be added to what is picked. */
  isSelectionBlocked(event: EventModel): boolean {
    if (this.chosen.some(({ eventId }) => eventId === event.id)) return false;
    const market = this.page?.game?.markets.find(({ id }) => id === event.marketId);
    const { keys } = this;
    if (keys && market && !keysOfEvent(event, market).some((key) => keys.has(key))) return true;
    return this.chosen.some(({ marketId }) => marketId === event.marketId);
  }

  /** Does nothing until the game has loaded, since only some sports have the bet builder. */
  private begin() {
    const sportId = this.page?.game?.fields.sport.id;
    if (this.isAvailable || !isNativeDudBuilderSport(sportId ?? 0)) return;
    this.isAvailable = true;
    const { betslip, backend } = this;
    this.own(betslip.addListener(() => this.followPicks()));
    this.own(betslip.builder.addListener(() => this.followPicks()));
    this.own(
      betslip.sheet.addListener(() => this.isModeOn && betslip.quick.isOn && this.toggleMode()),
    );
    this.own(onNewSession(backend, () => this.requestMarkets()));
    this.refused = this.readRefused();
    this.chosen = this.readChosen();
    this.requestMarkets();
    this.update();
  }

  private followPicks() {
    const known = this.refused;
    this.refused = this.readRefused();
    if ([...this.refused].some((eventId) => !known.has(eventId))) {
      showToast(translate("COUPON.OUTCOMES_CANNOT_BE_COMBINED"), { type: "warning" });
    }
    const former = this.chosen;
    this.chosen = this.readChosen();
    if (isSameList(this.chosen.map(pickIdOf), former.map(pickIdOf))) return;
    this.update();
    this.requestMarkets();
  }

  private readRefused(): ReadonlySet<number> {
    return this.betslip.builder.find(this.page?.gameId ?? 0)?.refused ?? none;
  }

  private readChosen(): readonly BetslipSelection[] {
    return this.betslip.selections.filter(
      ({ gameId, eventId }) => gameId === this.page?.gameId && !this.refused.has(eventId),
    );
  }

  private requestMarkets() {
    const { chosen, page } = this;
    const gameId = page?.gameId;
    const match = { MatchId: gameId, Selections: chosen.map(toDudBuilderPick) };
    const command = {
      command: "get_dud_builder_markets_v2",
      params: { dud_builder_markets: [match] },
      rid: `get_bb_markets_${gameId}`,
    };
    this.disposeOwned("retry");
    const dispose = this.backend.request(command, (outcome) => {
      if (outcome.status === "answered") {
        const markets = readDudBuilderMarkets(outcome.answer);
        if (chosen.length === 0) this.markets = markets;
        this.keys = new Set(markets.flatMap(({ keys }) => keys));
        this.update();
      } else {
        const retry = after(retryDelay, () => this.requestMarkets());
        this.own(retry, "retry");
      }
    });
    this.own(dispose, "request");
  }

  private update() {
    const isBuildable = (market: BuilderMarket) => this.isMarketOffered(market);
    const isOpen = (event: EventModel) => !this.isSelectionBlocked(event);
    const hasOpen = ({ eventRows }: MarketModel) =>
      eventRows.flat().some((event) => event.id !== 0 && isOpen(event));
    this.page?.markets.setRules({
      isBuilding: this.isModeOn,
      isBuildable,
      isListed: (market) => !this.isModeOn || (isBuildable(market) && hasOpen(market)),
      isOpen: (event) => !this.isModeOn || isOpen(event),
      hasCounts: this.isModeOn && this.markets.length > 0,
    });
    this.notify();
  }
}

const pickIdOf = ({ pickId }: BetslipSelection) => pickId;
