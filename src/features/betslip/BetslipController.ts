import type { Backend } from "@/core/backend/Backend";
import { showToast } from "@/core/feedback/showToast";
import { translate } from "@/core/localization/translate";
import type { EventModel } from "@/core/sport/EventModel";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { UserSessionController } from "@/features/auth/UserSessionController";
import type { UserSettingsController } from "@/features/settings/UserSettingsController";
import { areStakesStale, buildContext, emptyContext, isSameContext } from "./BetslipContext";
import { type BetslipSelection, createSelection, type TappedOutcome } from "./BetslipSelection";
import { BetslipBooking } from "./booking/BetslipBooking";
import { BetBuilder } from "./builder/BetBuilder";
import { BetslipCards } from "./cards/BetslipCards";
import { EditedBet } from "./EditedBet";
import { BetslipMoney } from "./money/BetslipMoney";
import { BetPlacement } from "./placement/BetPlacement";
import { trackSelectionRemoved } from "./placement/betslipEvents";
import { QuickBet } from "./quick/QuickBet";
import { BetslipSelections } from "./selections/BetslipSelections";
import { BetslipSheet } from "./sheet/BetslipSheet";
import { isSportBlocked, showSportBlockerSheet } from "./sheet/sportBlocker";

const maxSelections = 100;

/**
 * The betslip: the picked outcomes, and the parts that make bets of them. It notifies only when an
 * outcome is added or removed, when quick bet turns on or off or places a bet, and when the player,
 * their balance or their settings change. Each part notifies of its own changes, so that price moves in
 * the slip re-render no prices on the pages.
 */
export class BetslipController extends ChangeNotifier {
  context = emptyContext;
  /**
   * For analytics: replaces the `source` of each picked outcome while it's set. "tinder" on pages that
   * were opened from the swipe cards.
   */
  source?: string;
  /** The player has to verify their identity first. */
  private isBlocked = false;
  readonly picks: BetslipSelections;
  readonly edited: EditedBet;
  readonly cards: BetslipCards;
  readonly money: BetslipMoney;
  readonly placement: BetPlacement;
  readonly sheet: BetslipSheet;
  readonly quick: QuickBet;
  readonly booking: BetslipBooking;
  readonly builder: BetBuilder;

  constructor(
    readonly backend: Backend,
    readonly session: Pick<UserSessionController, "follow">,
  ) {
    super();
    this.picks = new BetslipSelections(this);
    this.edited = new EditedBet(this);
    this.cards = new BetslipCards(this);
    this.money = new BetslipMoney(this);
    this.placement = new BetPlacement(this);
    this.sheet = new BetslipSheet(this);
    this.quick = new QuickBet(this);
    this.booking = new BetslipBooking(this);
    this.builder = new BetBuilder(this);
    for (const part of this.parts) this.own(() => part.dispose());
  }

  private get parts() {
    const { picks, edited, cards, money, placement, sheet, quick, booking, builder } = this;
    return [picks, edited, cards, money, placement, sheet, quick, booking, builder];
  }

  start() {
    for (const part of this.parts) part.start();
    this.own(this.quick.addListener(() => this.notify()));
  }

  /** In the order of the taps, with current prices. `picks` notifies of each change. */
  get selections(): readonly BetslipSelection[] {
    return this.picks.all;
  }

  /** False while a placed bet is being changed, even if all of its outcomes have been removed. */
  get isEmpty(): boolean {
    return this.selections.length === 0 && !this.edited.state;
  }

  isSelected(eventId: number): boolean {
    return this.picks.has(eventId);
  }

  /**
   * How a price on a page looks. Must be fast: hundreds of them call it on each change. With quick bet
   * on, picks don't show: a tap wouldn't take them back, but place a bet.
   */
  lookOf(price: Pick<EventModel, "id" | "eventType">) {
    if (this.quick.isOn) return this.quick.isPlacingAt(price) ? "loading" : "unselected";
    return this.picks.find(price.id)?.eventType === price.eventType ? "selected" : "unselected";
  }

  /** Call it when the player's balance or settings may have changed. */
  refreshFromUser(session: UserSessionController, { settings }: UserSettingsController) {
    // The profile is still loading, after a login or a reconnect. Until it has loaded, the last balance
    // stays.
    if (session.isLoggedIn && !session.isProfileLoaded) return;
    this.isBlocked = isSportBlocked(session);
    const next = buildContext(session.isLoggedIn ? session.profile.balance : undefined, settings);
    if (isSameContext(next, this.context)) return;
    const isStale = areStakesStale(this.context, next);
    this.context = next;
    if (isStale) this.forgetPlayer();
    this.notify();
  }

  /** Call it before anything that leads to a bet. If the player may not bet yet, it shows them why. */
  mayBet(): boolean {
    if (this.isBlocked) showSportBlockerSheet();
    return !this.isBlocked;
  }

  /**
   * Call it before something outside the slip takes outcomes out of it. While bets are being placed, the
   * outcomes stay, and the player is told why.
   */
  mayRemove(): boolean {
    const { isPlacing } = this.placement;
    if (isPlacing) showToast(translate("COUPON.QUICK_DUD2.DUD_LOADING"));
    return !isPlacing;
  }

  /**
   * Handles a tap on a price: adds the outcome to the slip, or removes it. With quick bet on, it bets.
   */
  toggleSelection(tapped: TappedOutcome) {
    if (!this.mayBet()) return;
    if (this.quick.takeTap(tapped)) return;
    const known = this.picks.find(tapped.eventId);
    if (known && !this.mayRemove()) return;
    if (known) this.removeSelection(tapped.eventId);
    const { eventType } = createSelection(tapped);
    // The same outcome at another kind of price, such as the starting price, replaces the first.
    if (known?.eventType === eventType) return;
    if (this.addSelection(tapped)) this.sheet.onTapped();
  }

  /**
   * Returns false when the slip is full, or the player may not bet. An outcome that is in the slip
   * already stays unchanged.
   */
  addSelection(tapped: TappedOutcome): boolean {
    if (!this.mayBet()) return false;
    if (this.isSelected(tapped.eventId)) return true;
    if (this.selections.length >= maxSelections) {
      showToast(translate("COUPON.ERRORS.MAX_SELECTIONS_COUNT_REACHED"), { position: "center" });
      return false;
    }
    this.picks.add(createSelection({ ...tapped, source: this.source ?? tapped.source }));
    this.notify();
    return true;
  }

  /** Removes an outcome that the player no longer wants, and reports it to analytics. */
  removeSelection(eventId: number) {
    const known = this.picks.find(eventId);
    if (known) trackSelectionRemoved(known);
    this.takeOut([eventId]);
  }

  /** Removes outcomes without reporting it to analytics. */
  takeOut(eventIds: readonly number[]) {
    this.picks.remove(eventIds);
    this.notify();
  }

  /** Empties the slip. If the player was changing a placed bet, that bet stays as it was. */
  clearAll() {
    this.edited.end();
    this.takeOut(this.selections.map(({ eventId }) => eventId));
  }

  /**
   * Clears the stakes. The picks stay for the next player, unless they belong to a placed bet that was
   * being changed.
   */
  private forgetPlayer() {
    if (this.edited.state) this.clearAll();
    this.cards.forgetStakes();
  }
}
