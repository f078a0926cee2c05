import { siteConfig } from "@/core/config/siteConfig";
import { showAlert } from "@/core/feedback/showAlert";
import { translate } from "@/core/localization/translate";
import { openPage, openSheet } from "@/core/navigation/openPage";
import { currentUserId } from "@/core/session/currentUserId";
import type { EventModel, EventTypeEnum } from "@/core/sport/EventModel";
import { after } from "@/core/time/timers";
import type { BetslipController } from "../BetslipController";
import { BetslipPart } from "../BetslipPart";
import { createSelection, type TappedOutcome } from "../BetslipSelection";
import { amountToPay, isCardValid } from "../cards/DudCard";
import { balanceForCard } from "../cards/validateStake";
import { BetOrders } from "./BetOrders";
import { buildQuickDud, noQuickDud } from "./QuickDudAmountState";

/**
 * In ms. If bets are under way for longer, a sheet blocks further taps until the backend has answered.
 */
const shortWait = 600;

/** Ignores repeated taps on a price within this time, even if the first bet has already been placed. */
const tapPause = 1000;

/** Quick bet: a tap on a price places a bet at once, with a stake set before. */
export class QuickBet extends BetslipPart {
  settings = noQuickDud;
  /** True while any quick bet is under way. */
  isPlacing = false;
  /** The player who has set the stake. */
  private playerId = "";
  /** The time of the last tap on each outcome, by its id. */
  private readonly taps = new Map<number, number>();
  /** The kind of price of the last bet on each outcome, by its id. */
  private readonly kinds = new Map<number, EventTypeEnum>();
  private readonly orders: BetOrders;

  constructor(betslip: BetslipController) {
    super(betslip);
    this.orders = new BetOrders(betslip.backend);
    this.own(() => this.orders.dispose());
    this.own(this.orders.addListener(() => this.followOrders()));
  }

  override start() {
    const { betslip } = this;
    // Forgets the stake when the slip opens, which ends quick bet, and when the player changes: one
    // player's stake must not be bet with another's money.
    const follow = () => {
      const isKept = betslip.sheet.viewState.startsWith("quickDud") && this.isOfThisPlayer;
      if (this.settings !== noQuickDud && !isKept) this.switchOff();
    };
    for (const part of [betslip, betslip.sheet]) this.own(part.addListener(follow));
  }

  /** Whether the site has quick bet, and the player is logged in. */
  get isOffered(): boolean {
    return (
      siteConfig().bettingOptions.bettingModes.quickDud.enabled && this.betslip.context.isLoggedIn
    );
  }

  get isOn(): boolean {
    return this.betslip.sheet.viewState === "quickDud" && this.isOfThisPlayer;
  }

  private get isOfThisPlayer(): boolean {
    return this.betslip.context.isLoggedIn && this.playerId === currentUserId();
  }

  /** Whether a bet at this price is under way: a runner's fixed and starting price have one outcome. */
  isPlacingAt({ id, eventType }: Pick<EventModel, "id" | "eventType">): boolean {
    return this.orders.isUnderWay(id) && this.kinds.get(id) === eventType;
  }

  setQuickDudEnabled(isOn: boolean) {
    if (isOn) this.editQuickDud();
    else this.switchOff();
  }

  /** Opens the settings. Quick bet turns off if they're left without a valid stake. */
  async editQuickDud() {
    const { sheet } = this.betslip;
    const playerId = currentUserId();
    sheet.setViewState("quickDudEdit");
    const saved = await openSheet("QuickDudEditWidget");
    if (saved) {
      this.settings = saved;
      this.playerId = playerId;
    }
    const isReady = isCardValid(buildQuickDud(this.settings, this.betslip.context));
    if (!isReady || !this.isOfThisPlayer) return this.switchOff();
    sheet.setViewState("quickDud");
    this.notify();
    if (saved) {
      showAlert(translate("COUPON.QUICK_DUD_SETTING_SHEET.SET_ALERT.TITLE"), {
        subtitle: translate("COUPON.QUICK_DUD_SETTING_SHEET.SET_ALERT.SUB_TITLE"),
      });
    }
  }

  /**
   * Places a quick bet on the outcome, but ignores repeated taps. Returns false if quick bet is off: the
   * outcome then goes into the slip.
   */
  takeTap(tapped: TappedOutcome): boolean {
    if (!this.isOn) return false;
    const { eventId } = tapped;
    const now = performance.now();
    const last = this.taps.get(eventId) ?? Number.NEGATIVE_INFINITY;
    this.taps.set(eventId, now);
    if (now - last >= tapPause) this.placeQuickDud(tapped);
    return true;
  }

  /** Bets at the tapped price. The player's settings decide whether a changed price is accepted. */
  private placeQuickDud(tapped: TappedOutcome) {
    const { context } = this.betslip;
    const selection = createSelection(tapped);
    const card = buildQuickDud(this.settings, context, [selection]);
    if (balanceForCard(context, card)?.lt(amountToPay(card))) return offerDeposit();
    this.kinds.set(tapped.eventId, selection.eventType);
    this.orders.place({ id: tapped.eventId, rid: "DO_QUICK_DUD", card, context });
  }

  private switchOff() {
    const { sheet } = this.betslip;
    if (sheet.viewState.startsWith("quickDud")) sheet.collapse();
    if (this.settings === noQuickDud) return;
    this.settings = noQuickDud;
    this.notify();
  }

  private followOrders() {
    const isPlacing = this.orders.isAnyUnderWay;
    if (isPlacing !== this.isPlacing) {
      this.isPlacing = isPlacing;
      const wait = () => openSheet("QuickDudLoadingSheet", undefined, { isHeld: true });
      this.own(isPlacing ? after(shortWait, wait) : () => {}, "wait");
    }
    this.notify();
  }
}

const offerDeposit = () =>
  showAlert(translate("COUPON.QUICK_DUD2.NOT_ENOUGH_DIALOG.TITLE"), {
    style: "destructive",
    subtitle: translate("COUPON.QUICK_DUD2.NOT_ENOUGH_DIALOG.SUB_TITLE"),
    primaryAction: {
      label: translate("COUPON.QUICK_DUD2.NOT_ENOUGH_DIALOG.DEPOSIT"),
      style: "constructive",
      onPressed: () => openPage("DepositPage", { balance: "sport" }),
    },
    lastAction: {
      label: translate("COUPON.QUICK_DUD2.NOT_ENOUGH_DIALOG.CLOSE"),
      style: "cancel",
    },
  });
