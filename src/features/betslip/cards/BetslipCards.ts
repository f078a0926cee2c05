import type { DudRecord } from "@/core/bets/DudRecord";
import { dudTypes } from "@/core/bets/dudTypes";
import type { CouponTabItem } from "@/core/config/couponTabs";
import { showToast } from "@/core/feedback/showToast";
import { translate } from "@/core/localization/translate";
import { isSameList } from "@/core/state/isSameList";
import { emptyContext } from "../BetslipContext";
import { BetslipPart } from "../BetslipPart";
import { applySwitchers } from "./applySwitchers";
import { type BetslipTabState, findTabOfKind } from "./BetslipTabState";
import type { BonusItem } from "./bonusItems";
import { CardStore } from "./CardStore";
import { countSystemCombinations } from "./countSystemCombinations";
import { type DudCard, type Problem, withSwitchers } from "./DudCard";
import { offerBetsOfTab } from "./offerBetsOfTab";
import {
  type CouponSwitcher,
  findSwitcherState,
  isSwitchOn,
  type SwitcherParameterModel,
  switchedOff,
  updateDudFormFields,
} from "./switchers";
import { TabChoice } from "./TabChoice";
import { hasTooFewCombinableSelections, takesCount } from "./validateCardSelections";
import { validateDudCard, validateDudCards } from "./validateDudCard";
import { findChosenBonus } from "./validateStake";

/** The bets that the slip offers for its selections. */
export class BetslipCards extends BetslipPart {
  /** The cards of the selected tab. A card that hasn't changed stays the same object. */
  list: readonly DudCard[] = [];
  /** A problem with all cards together, which keeps them from being placed. */
  problem: Problem | undefined;
  /** The cards of all tabs, with what the player has entered. */
  private readonly store = new CardStore();
  private readonly tabs = new TabChoice();
  private lastTabs = this.tabs.state;
  /** The context that the cards were last validated against. */
  private context = emptyContext;

  override start() {
    const { betslip } = this;
    this.own(betslip.picks.addListener(() => this.rebuild()));
    this.own(betslip.builder.addListener(() => this.rebuild()));
    this.own(betslip.edited.addListener(() => this.checkAll()));
    this.own(betslip.addListener(() => this.context !== betslip.context && this.checkAll()));
    this.rebuild();
  }

  get tabState(): BetslipTabState {
    return this.tabs.state;
  }

  /** Whether the slip has outcomes that can only be bet on together with others, and too few others. */
  get hasTooFewCombinable(): boolean {
    return hasTooFewCombinableSelections(this.betslip.selections);
  }

  /** Searches all tabs: an answer may arrive after the player has switched to another. */
  find(cardId: string): DudCard | undefined {
    return this.store.find(cardId);
  }

  selectTab(item: CouponTabItem) {
    this.tabs.select(item);
    this.rebuild();
  }

  /** Selects the tab for a placed bet's kind, with the same system size if enough outcomes are left. */
  selectKindOf({ type, systemMinCount, eachWay }: DudRecord) {
    const item = findTabOfKind(this.tabState.items, type);
    const count = this.betslip.selections.length;
    if (item?.dudTypes.some((kind) => takesCount(kind, count))) this.selectTab(item);
    const system = this.list.find((card) => card.type === "system");
    if (system && systemMinCount) this.setSystemSize(system.id, systemMinCount);
    if (!eachWay) return;
    // Turns each way on already, though its switch only appears once the backend's data say that the
    // outcomes allow it.
    const meant = this.list.filter((card) => dudTypes[card.type].code === type);
    for (const { id } of meant) this.setSwitcher(id, "eachWaySwitcher", true);
  }

  /** Replaces the card with the same id. Does nothing if there is none. */
  replaceCard(next: DudCard) {
    const { context } = this.betslip;
    this.store.changeAll((card) => (card.id === next.id ? validateDudCard(context, next) : card));
    this.rebuild();
  }

  setCardStake(cardId: string, stake: string) {
    this.change(cardId, (card) => ({ ...card, stake }));
  }

  /** Enters the same stake for every single. */
  duplicateStake(cardId: string) {
    const { stake = "", stakeProblem } = this.find(cardId) ?? {};
    if (stake === "" || stakeProblem) {
      const name = stakeProblem ? "INVALID_AMOUNT_TO_DUPLICATE" : "EMPTY_AMOUNT_TO_DUPLICATE";
      showToast(translate(`COUPON.COUPON_INFO.${name}`), { type: "error" });
      return;
    }
    const { context } = this.betslip;
    this.store.changeAll((card) =>
      card.type === "single" ? validateDudCard(context, { ...card, stake }) : card,
    );
    this.rebuild();
  }

  /** How many outcomes of a system have to win at least. Ignored if too few outcomes are left. */
  setSystemSize(cardId: string, size: number) {
    this.change(cardId, (card) => {
      const count = card.selections.length;
      if (size >= count) return card;
      const betCount = countSystemCombinations(size, size, count);
      return { ...card, minSize: size, maxSize: size, betCount };
    });
  }

  /** The price that the player asks for in place of the current one. */
  setCounterOffer(cardId: string, eventId: number, text: string) {
    this.change(cardId, (card) => ({
      ...card,
      counterOffers: new Map(card.counterOffers).set(eventId, text),
    }));
  }

  /** Free bets and boosts are turned on with `chooseBonus` instead. */
  setSwitcher(cardId: string, kind: CouponSwitcher, isOn: boolean) {
    this.changeSwitcher(cardId, kind, (state) =>
      isOn ? { ...state, enabled: !state.child } : switchedOff(state),
    );
  }

  chooseBonus(cardId: string, item: BonusItem) {
    this.changeSwitcher(cardId, item.switcher, (state) => ({
      ...state,
      enabled: true,
      child: { selections: state.child?.selections ?? [], selectedItem: item },
    }));
  }

  /** Sets the bonuses that the backend allows for the card, smallest first. */
  offerBonuses(cardId: string, items: readonly BonusItem[]) {
    this.change(cardId, (card) =>
      withSwitchers(card, applySwitchers(this.betslip.context, card, items)),
    );
  }

  /** Clears what the player has entered. The cards stay. */
  forgetStakes() {
    this.store.changeAll((card) => withSwitchers({ ...card, stake: "" }, []));
    this.checkAll();
  }

  private change(cardId: string, change: (card: DudCard) => DudCard) {
    const card = this.find(cardId);
    if (card) this.replaceCard(change(card));
  }

  private changeSwitcher(
    cardId: string,
    kind: CouponSwitcher,
    change: (state: SwitcherParameterModel) => SwitcherParameterModel,
  ) {
    this.change(cardId, (card) => {
      const state = findSwitcherState(card, kind);
      return state ? withSwitchers(card, updateDudFormFields(card.switchers, change(state))) : card;
    });
  }

  /**
   * Validates all cards again after a change of the player, their balance, or the placed bet that
   * they're changing.
   */
  private checkAll() {
    this.context = this.betslip.context;
    this.store.changeAll((card) => this.check(card));
    this.rebuild();
  }

  private check(card: DudCard): DudCard {
    const { context, edited } = this.betslip;
    const current = card.edited === edited.state ? card : { ...card, edited: edited.state };
    const next = withSwitchers(current, applySwitchers(context, current));
    // The bonus that was to pay for the stake is gone: the player's own money mustn't.
    const isUnpaid = findChosenBonus(context, current) && !findChosenBonus(context, next);
    // Nor may it go at the usual price, once the one that the player asked for can't be had.
    const isPriceGone = isAskingForPrice(current) && !isAskingForPrice(next);
    return validateDudCard(context, isUnpaid || isPriceGone ? { ...next, stake: "" } : next);
  }

  private rebuild() {
    const { context, selections, builder, edited } = this.betslip;
    const { matches } = builder;
    const areOthers = this.tabs.follow({ selections, matches, editedTab: edited.tab });
    if (areOthers) this.store.keepFor(selections);
    const { selected } = this.tabState;
    const system = this.store.findType("system");
    const systemSize = system?.selections.length === selections.length ? system.minSize : 2;
    const isEditing = edited.state !== undefined;
    const offers = offerBetsOfTab(selected, selections, matches, systemSize, isEditing);
    const list = this.store.readCards(offers, (card) => this.check(card));
    this.problem = validateDudCards(context, list);
    if (this.lastTabs === this.tabState && isSameList(list, this.list)) return;
    this.lastTabs = this.tabState;
    this.list = list;
    this.notify();
  }
}

const isAskingForPrice = (card: DudCard) => isSwitchOn(card, "counterOfferSwitcher");
