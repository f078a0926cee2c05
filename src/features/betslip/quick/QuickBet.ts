import { siteConfig } from "@/core/config/siteConfig";
import { showAlert } from "@/core/feedback/showAlert";
import { translate } from "@/core/localization/translate";
import { openPage, openSheet } from "@/core/navigation/openPage";
import { currentUserId } from "@/core/session/currentUserId";
import { after } from "@/core/time/timers";
import type { BetslipController } from "../BetslipController";
import { BetslipPart } from "../BetslipPart";
import { createSelection, type TappedOutcome } from "../BetslipSelection";
import { amountToPay, isCardValid } from "../cards/DudCard";
import { balanceForCard } from "../cards/validateStake";
import { BetOrders } from "./BetOrders";
import { buildQuickDud, noQuickDud } from "./QuickDudAmountState";

/** So long the player may go on tapping prices. Then the bets on their way have to be waited for. */
const shortWait = 600;

/** Of taps that follow each other quicker, only the first bets, even where that bet is placed by then. */
const tapPause = 1000;

/** Bets at once, with a stake that was set before, when the player taps a price. */
export class QuickBet extends BetslipPart {
  settings = noQuickDud;
  /** From the tap to the answer, for any bet. */
  isPlacing = false;
  /** Who has set the stake. */
  private playerId = "";
  /** When each outcome was last tapped. */
  private readonly taps = new Map<number, number>();
  private readonly orders: BetOrders;

  constructor(betslip: BetslipController) {
    super(betslip);
    this.orders = new BetOrders(betslip.backend);
    this.own(() => this.orders.dispose());
    this.own(this.orders.addListener(() => this.followOrders()));
  }

  override start() {
    // What one player has set is never bet with another's money.
    const follow = () => {
      if (this.settings !== noQuickDud && !this.isOfThisPlayer) this.switchOff();
    };
    this.own(this.betslip.addListener(follow));
  }

  /** Whether the site and the player's login allow it. */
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

  setQuickDudEnabled(isOn: boolean) {
    if (isOn) this.editQuickDud();
    else this.switchOff();
  }

  /** Lets the player set the stake. As long as there is none that can be placed, quick bet is off. */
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

  /** Whether it takes the tap. Otherwise the outcome goes into the slip. */
  takeTap(tapped: TappedOutcome): boolean {
    if (!this.isOn) return false;
    const { eventId } = tapped;
    const now = performance.now();
    const last = this.taps.get(eventId) ?? Number.NEGATIVE_INFINITY;
    this.taps.set(eventId, now);
    if (now - last >= tapPause) this.placeQuickDud(tapped);
    return true;
  }

  /** At the price that was tapped. Whether another one will do, the player's settings say. */
  private placeQuickDud(tapped: TappedOutcome) {
    const { context } = this.betslip;
    const card = buildQuickDud(this.settings, context, [createSelection(tapped)]);
    if (balanceForCard(context, card)?.lt(amountToPay(card))) return offerDeposit();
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
    if (isPlacing === this.isPlacing) return;
    this.isPlacing = isPlacing;
    const wait = () => openSheet("QuickDudLoadingSheet", undefined, { isHeld: true });
    this.own(isPlacing ? after(shortWait, wait) : () => {}, "wait");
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
