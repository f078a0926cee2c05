import { logAnalyticsEvent } from "@/core/analytics/logAnalyticsEvent";
import { siteConfig } from "@/core/config/siteConfig";
import { searchText } from "@/core/formats/searchText";
import type { EventModel } from "@/core/sport/EventModel";
import type { GameFields, GameModel } from "@/core/sport/GameModel";
import { isOffered } from "@/core/sport/isOffered";
import type { MarketModel } from "@/core/sport/MarketModel";
import {
  allMarkets,
  type MarketGroupModel,
  marketKind,
  rezeGroup,
} from "@/core/sport/marketGroups";
import { replaceTeamPlaceholders } from "@/core/sport/replaceTeamPlaceholders";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { hasSameValues } from "@/core/state/hasSameValues";
import type { MarketRules } from "@/features/betslip/builder/MarketRules";
import type { GameViewSections } from "./GameViewSections";
import { MarketPrices } from "./MarketPrices";
import type { PinnedMarketsState } from "./PinnedMarketsState";
import { type MarketHeader, type MarketRow, sectionRow, toMarketRows } from "./toMarketRows";

export const noMarketRules: MarketRules = {
  isBuilding: false,
  isListed: () => true,
  isOpen: () => true,
  isBuildable: () => false,
  hasCounts: false,
};

const noCounts: ReadonlyMap<number, number> = new Map();

/** The markets on the game page: tabs, search, pinned and collapsed markets. */
export class GameMarkets extends ChangeNotifier {
  groups: readonly MarketGroupModel[] = [];
  selectedIndex = 0;
  /** With the bet builder on: the number of kinds of markets that can be combined, by the tab's id. */
  kindCounts = noCounts;
  /** The markets of the selected tab, or the search results, with pinned ones first. */
  rows: readonly MarketRow[] = [];
  marketsCount = 0;
  marketSearchText = "";
  marketsSectionVisible: boolean;
  /** True while no market takes bets. */
  isSuspended = false;

  rules = noMarketRules;

  private game: GameModel | undefined;
  private selectedId: number | undefined;
  /**
   * Which markets are expanded, by `marketKind`, for as long as the page is open. The phone stores the
   * player's choices by the id of a market's first line, which a goal can replace.
   */
  private readonly expandedKinds = new Map<string, boolean>();
  private readonly prices = new MarketPrices();

  constructor(
    private readonly sections: GameViewSections,
    private readonly pinned: PinnedMarketsState,
  ) {
    super();
    this.marketsSectionVisible = sections.isGameViewSectionVisible("markets");
  }

  start() {
    this.own(this.pinned.addListener(() => this.layOut()));
  }

  /** Call it with the game after each push. */
  show(game: GameModel) {
    const isSame = this.game !== undefined && hasSameLook(game.fields, this.game.fields);
    this.game = game;
    if (this.prices.update(game.markets) || !isSame) this.layOut();
    else this.notify();
  }

  /** The current data of an outcome, by its id. */
  findEvent(eventId: number): EventModel | undefined {
    return this.prices.find(eventId);
  }

  selectGroup(index: number) {
    this.selectedIndex = index;
    this.selectedId = this.groups[index]?.id;
    this.layOut();
  }

  setMarketSearchText(text: string) {
    this.marketSearchText = text.trim();
    this.layOut();
  }

  clearMarketSearchText() {
    this.setMarketSearchText("");
  }

  /** Sets the bet builder's rules for which markets and tabs are listed. */
  setRules(rules: MarketRules) {
    this.rules = rules;
    this.layOut();
  }

  /** Expands or collapses all markets, and resets the player's choice for single ones. */
  toggleMarketsSection() {
    this.marketsSectionVisible = !this.marketsSectionVisible;
    this.sections.setGameViewSectionVisible("markets", this.marketsSectionVisible);
    this.expandedKinds.clear();
    this.layOut();
  }

  toggleMarket({ id, kind, isExpanded }: MarketHeader) {
    this.expandedKinds.set(kind, !isExpanded);
    this.sections.writeMarketExpanded(id, !isExpanded);
    this.layOut();
  }

  toggleMarketPin({ marketType, type, isPinned }: MarketHeader) {
    if (!this.game) return;
    this.pinned.toggle(this.game.fields.sport.id, marketType);
    logAnalyticsEvent(isPinned ? "unpin_market" : "pin_market", { market_name: type });
  }

  private layOut() {
    const { game, marketSearchText } = this;
    if (!game) return;
    this.isSuspended =
      game.fields.isBlocked || !game.markets.some(({ events }) => events.some(isOffered));
    const { isListed, isBuilding } = this.rules;
    const hasListed = ({ id, name }: MarketGroupModel) =>
      id === allMarkets.id || (game.marketsByGroup.get(name)?.some(isListed) ?? !isBuilding);
    this.keepGroups(game.marketGroups.filter((group) => isShown(group) && hasListed(group)));
    this.kindCounts = this.rules.hasCounts ? this.countKinds(game) : noCounts;
    const tab = this.groups[this.selectedIndex]?.name ?? "";
    const found = marketSearchText ? this.findMarkets(game) : game.marketsByGroup.get(tab);
    const markets = (found ?? []).filter(isListed);
    this.marketsCount = markets.length;
    this.rows = this.toRows(game, markets, marketSearchText ? "search" : tab);
    this.notify();
  }

  /**
   * Keeps the selected tab while others are added and removed, and even if all disappear for a moment.
   */
  private keepGroups(groups: readonly MarketGroupModel[]) {
    const former = this.groups;
    const isSame =
      groups.length === former.length &&
      groups.every((group, index) => hasSameValues(group, former[index] as MarketGroupModel));
    if (isSame) return;
    this.groups = groups;
    if (groups.length === 0) return;
    const position = groups.findIndex(({ id }) => id === this.selectedId);
    this.selectedIndex = position < 0 ? Math.min(this.selectedIndex, groups.length - 1) : position;
    this.selectedId = groups[this.selectedIndex]?.id;
  }

  private countKinds({ marketsByGroup }: GameModel): ReadonlyMap<number, number> {
    const kindsOf = ({ name }: MarketGroupModel) =>
      (marketsByGroup.get(name) ?? [])
        .filter((market) => this.rules.isBuildable(market))
        .map(({ marketType }) => marketType.toLowerCase());
    return new Map(this.groups.map((group) => [group.id, new Set(kindsOf(group)).size]));
  }

  /** Searches the names as shown to the player. */
  private findMarkets({ fields, marketsByGroup }: GameModel): readonly MarketModel[] {
    const text = searchText(this.marketSearchText);
    const { team1Name, team2Name } = fields;
    return (marketsByGroup.get(allMarkets.name) ?? []).filter(({ name }) =>
      searchText(replaceTeamPlaceholders(name, team1Name, team2Name)).includes(text),
    );
  }

  private toRows({ fields }: GameModel, markets: readonly MarketModel[], tab: string) {
    const { team1Name, team2Name, isBlocked, sport } = fields;
    const pinnedTypes = this.pinned.pinnedMarkets.get(sport.id) ?? [];
    const stored = this.sections.readExpandedMarkets();
    const listed = markets.map((market) => {
      const isPinned = pinnedTypes.includes(market.marketType);
      const kind = marketKind(market);
      const isExpanded =
        this.expandedKinds.get(kind) ?? stored.get(`${market.id}`) ?? this.marketsSectionVisible;
      this.expandedKinds.set(kind, isExpanded);
      const look = { tab, team1Name, team2Name, isBlocked, isPinned, isExpanded };
      return { isPinned, rows: toMarketRows(market, look) };
    });
    const pinned = listed.filter(({ isPinned }) => isPinned);
    const others = listed.filter(({ isPinned }) => !isPinned);
    const rows = [...pinned, ...others].flatMap((market) => market.rows);
    return rows.length > 0 ? [sectionRow, ...rows] : rows;
  }
}

/**
 * Compares what the markets depend on. The game's score and time change all the time, but don't affect
 * them.
 */
const hasSameLook = (one: GameFields, other: GameFields) =>
  one.sport.id === other.sport.id &&
  one.isBlocked === other.isBlocked &&
  one.team1Name === other.team1Name &&
  one.team2Name === other.team2Name;

const isShown = ({ id }: MarketGroupModel) =>
  id !== rezeGroup.id || siteConfig().features.rezeMarkets;
