import type { Backend } from "@/core/backend/Backend";
import { showToast } from "@/core/feedback/showToast";
import { translate } from "@/core/localization/translate";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { UserSessionController } from "@/features/auth/UserSessionController";
import type { UserSettingsController } from "@/features/settings/UserSettingsController";
import { buildContext, emptyContext, hasPlayerLeft, isSameContext } from "./BetslipContext";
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
 * What the player is about to bet on, and what the rest of the app calls of it. It notifies when an
 * outcome is picked or taken back, and when the player changes; each part notifies of the rest, so
 * that the prices on a page sleep while those in the slip move.
 */
export class BetslipController extends ChangeNotifier {
  context = emptyContext;
  /** What led the player to the open page, for the statistics: "tinder" for swiped cards. */
  source?: string;
  /** The player has to prove first who they are. */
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
  }

  /** In the order of the taps, with the prices of this moment. `picks` notifies of each change. */
  get selections(): readonly BetslipSelection[] {
    return this.picks.all;
  }

  isSelected(eventId: number): boolean {
    return this.picks.has(eventId);
  }

  /** Takes the player's balance and settings as they are by now. */
  refreshFromUser(session: UserSessionController, { settings }: UserSettingsController) {
    // The balance is on its way, for the first time or after a break: until then all stays as it is.
    if (session.isLoggedIn && !session.isProfileLoaded) return;
    this.isBlocked = isSportBlocked(session);
    const next = buildContext(session.isLoggedIn ? session.profile.balance : undefined, settings);
    if (isSameContext(next, this.context)) return;
    const hasLeft = hasPlayerLeft(this.context, next);
    this.context = next;
    if (hasLeft) this.forgetPlayer();
    this.notify();
  }

  /** Ask it on every road to a bet. Whoever may not bet yet reads how they can. */
  mayBet(): boolean {
    if (this.isBlocked) showSportBlockerSheet();
    return !this.isBlocked;
  }

  /** What a tap on a price does, and nothing else: it picks it, or takes it back. */
  toggleSelection(tapped: TappedOutcome) {
    if (!this.mayBet()) return;
    if (this.quick.takeTap(tapped)) return;
    const known = this.picks.find(tapped.eventId);
    if (known) this.removeSelection(tapped.eventId);
    const { eventType } = createSelection(tapped);
    // The same outcome at another kind of price takes the place of the first.
    if (known?.eventType === eventType) return;
    if (this.addSelection(tapped)) this.sheet.onTapped();
  }

  /** False when there is no room for it, or the player may not bet. What is picked already stays as it is. */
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

  /** The player doesn't want it any more. */
  removeSelection(eventId: number) {
    const known = this.picks.find(eventId);
    if (known) trackSelectionRemoved(known);
    this.takeOut([eventId]);
  }

  /** They have served their purpose. */
  takeOut(eventIds: readonly number[]) {
    this.picks.remove(eventIds);
    this.notify();
  }

  /** A placed bet that the player was changing stays as it is. */
  clearAll() {
    this.edited.end();
    this.takeOut(this.selections.map(({ eventId }) => eventId));
  }

  /** What was picked stays; what the player entered, and could only enter with their money, goes. */
  private forgetPlayer() {
    if (this.edited.state) this.clearAll();
    this.cards.forgetStakes();
  }
}
