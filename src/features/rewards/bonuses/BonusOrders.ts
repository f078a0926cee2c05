/*
 * Sends the player's orders to claim, cancel or sell a bonus and reports how they ended. An order
 * for a bonus first passes `isUnderWay`, then one of three `MoneyRequests` sends the command, and
 * the callback tells the outcome and reloads. An accepted claim of a bonus takes longer: its key
 * stays in a set until the list has reloaded, because the message depends on the bonus' new state.
 * The key from `bonusKey` ties together the orders, that set and the list listeners.
 */
import type { UnknownOutcomePrompt } from "@/core/backend/MoneyRequest";
import { MoneyRequests } from "@/core/backend/MoneyRequests";
import type { Command } from "@/core/backend/protocol";
import type { OrderOutcome } from "@/core/backend/toOrderOutcome";
import { verificationValues } from "@/core/brand/verificationValues";
import { siteConfig } from "@/core/config/siteConfig";
import { showAlert } from "@/core/feedback/showAlert";
import { showRefusal } from "@/core/feedback/showRefusal";
import { showToast } from "@/core/feedback/showToast";
import { cleanText, translate } from "@/core/localization/translate";
import { openLatestMovements } from "@/core/navigation/pageOpeners";
import type { BonusesController } from "../BonusesController";
import { BonusesPart } from "../BonusesPart";
import type { FreeSpinBonus } from "../free_spins/FreeSpinBonus";
import { tellRefusal, tellSuccess } from "../tellOutcome";
import { unknownBonusPrompt } from "../unknownBonusPrompt";
import { type Bonus, bonusKey } from "./Bonus";
import {
  type BonusPlace,
  trackActivateBonus,
  trackBonusCancelClick,
  trackBonusCashOutClick,
  trackBonusCashOutSuccess,
  trackBonusClaimClick,
  trackBonusClaimError,
  trackBonusClaimSuccess,
} from "./bonusEvents";

/**
 * Free spins have these fields too, which lets `claim` serve both kinds.
 */
type Ids = Pick<Bonus, "id" | "partnerBonusId">;
type Named = Ids & Pick<Bonus, "name">;

/** Error code: the player has to verify their identity first. */
const unproved = "3096";

/**
 * Translation keys for titles. The field `claimed` of the class is something else: a set of bonus
 * keys.
 */
const claimed = "BONUSES.CLAIM_SUCCESS_TITLE";
const notClaimed = "BONUSES.CLAIM_ERROR_TITLE";

/**
 * Orders for the player's bonuses, each sent once. Call the methods directly in the tap handler, so that
 * they order what the player saw.
 */
export class BonusOrders extends BonusesPart {
  /**
   * One sender for each kind of order, because each has its own prompt for an outcome that stays
   * unknown.
   */
  private readonly claims: MoneyRequests<string>;
  private readonly cancels: MoneyRequests<string>;
  private readonly sales: MoneyRequests<string>;
  /**
   * Claimed bonuses whose list is still reloading. Only the list shows whether they wait for a deposit.
   */
  private readonly claimed = new Set<string>();

  constructor(bonuses: BonusesController) {
    super(bonuses);
    // `loadAll` is handed on without its object, so it has to work without `this`.
    const { backend, loadAll } = bonuses;
    this.claims = new MoneyRequests(backend, unknownBonusPrompt("CLAIM", loadAll));
    this.cancels = new MoneyRequests(backend, unknownBonusPrompt("CANCEL", loadAll));
    this.sales = new MoneyRequests(backend, salePrompt);
    // Has to come after the three assignments, since `all` reads those fields.
    this.include(...this.all);
  }

  private get all() {
    return [this.claims, this.cancels, this.sales];
  }

  /** Whether any order for the bonus is under way: it blocks all others. */
  isUnderWay(bonus: Ids): boolean {
    // An accepted claim still counts here until its list has reloaded, although its request has
    // been answered.
    const key = bonusKey(bonus);
    return this.claimed.has(key) || this.all.some((orders) => orders.isUnderWay(key));
  }

  claimBonus(bonus: Bonus, seen: BonusPlace) {
    // Checked before the tracking, so that a repeated tap leaves no events either.
    if (this.isUnderWay(bonus)) return;
    trackActivateBonus(bonus);
    this.claim(bonus, (outcome) => {
      if (outcome.status === "accepted") {
        trackBonusClaimSuccess(bonus, seen);
        this.tellClaimed(bonus);
      } else if (outcome.status !== "unknown") {
        // An unknown outcome is logged neither as a success nor as an error: the claim may have
        // gone through.
        trackBonusClaimError(bonus, seen, outcome.answer);
      }
    });
    trackBonusClaimClick(bonus, seen);
  }

  claimFreeSpin(spins: FreeSpinBonus) {
    // Tells success at once, unlike `claimBonus`: the second line is fixed, so there's no list to
    // wait for. `claim` handles refusals and the reload.
    this.claim(spins, ({ status }) => {
      if (status === "accepted") tellSuccess(claimed, "BONUSES.CLAIM_SUCCESS_SUB_TITLE");
    });
  }

  cancelBonus(bonus: Bonus, seen: BonusPlace) {
    if (this.isUnderWay(bonus)) return;
    // Success gets no message here. The reload follows whatever the outcome, so that the lists
    // show what the backend holds.
    this.cancels.send(named(bonus), buildCancelBonusRequest(bonus), (outcome) => {
      tellRefusal("BONUSES.CANCEL_ERROR_TITLE", outcome);
      this.bonuses.loadAll();
    });
    trackBonusCancelClick(bonus, seen);
  }

  /** Sells a free bet: for its `cashOutValue`. */
  convertFreeDudToMoney(bonus: Bonus, seen: BonusPlace) {
    if (this.isUnderWay(bonus)) return;
    // A sale reloads just this list, while claims and cancellations reload everything.
    const list = this.bonuses.findList(bonus);
    this.sales.send(named(bonus), buildConvertFreeDudRequest(bonus), (outcome) => {
      if (outcome.status === "accepted") {
        trackBonusCashOutSuccess(seen);
        showToast(translate("BONUSES.SUCCESS_DESCRIPTION"), { type: "success" });
      }
      // Reached after an accepted sale too, so `tellRefusal` has to tell the outcomes apart
      // itself.
      tellRefusal("BONUSES.ERROR.BONUS_REQUEST.TITLE", outcome);
      list.load();
    });
    trackBonusCashOutClick(seen);
  }

  override forget() {
    // Both steps are needed. A listener left alone could still report a claim, and a key left
    // alone would block its bonus for good, since `onList` is what removes it.
    this.disposeOwned(...this.claimed);
    this.claimed.clear();
  }

  private claim(ids: Named, onOutcome: (outcome: OrderOutcome) => void) {
    this.claims.send(named(ids), buildClaimBonusRequest(ids), (outcome) => {
      // Comes before `loadAll`, because `tellClaimed` must be listening before the reload can end.
      // Otherwise the message could be missed and the key would stay in `claimed`.
      onOutcome(outcome);
      const isUnproved = outcome.status === "refused" && outcome.answer.errorCode === unproved;
      if (isUnproved) this.askForProof();
      else tellRefusal(notClaimed, outcome);
      this.bonuses.loadAll();
    });
  }

  /**
   * Reports success only when the list has reloaded: some bonuses can be played now, others wait for a
   * deposit.
   */
  private tellClaimed(bonus: Bonus) {
    const key = bonusKey(bonus);
    const list = this.bonuses.findList(bonus);
    // Blocks further orders while the list still shows the state from before the claim.
    this.claimed.add(key);
    const onList = () => {
      // Any other status ends the wait, a failed load included.
      if (list.status === "loading") return;
      // Removes this very listener, so that later reloads don't repeat the message.
      this.disposeOwned(key);
      this.claimed.delete(key);
      // Follows the `delete`, so that whoever asks `isUnderWay` on this notice no longer finds the
      // claim.
      this.notify();
      // Looks the bonus up anew, as `bonus` is still the object from before the claim. One that
      // has left the list counts as not waiting.
      const isWaiting =
        this.bonuses.findBonus(bonus)?.acceptance === "claimedButHaveNotMadeDeposit";
      const next = `BONUSES.CLAIM_SUCCESS_${isWaiting ? "DEPOSIT" : "SUB_TITLE"}`;
      // If the list failed to load, the next step is unknown.
      tellSuccess(claimed, list.status === "loaded" ? next : undefined);
    };
    // Owned under the bonus key, by which both `onList` and `forget` dispose of it.
    this.own(list.addListener(onList), key);
  }

  /** Replaces the backend's message, which sounds as if the player could never claim anything. */
  private askForProof() {
    const subtitle = translate("BONUSES.CLAIM_ERROR_IDENTITY");
    // Without a way to verify, the player gets the explanation alone, with no button that leads
    // nowhere.
    if (!canVerify()) return showRefusal({ errorText: subtitle }, notClaimed);
    showAlert(translate("BONUSES.VERIFICATION_ERROR_TITLE"), {
      subtitle,
      style: "destructive",
      isError: true,
      primaryAction: {
        label: translate("BONUSES.CLAIM_ERROR_CONFIRM_BUTTON"),
        style: "ok",
        onPressed: () => this.bonuses.services.verifyIdentity(),
      },
    });
  }
}

/**
 * A function, so that the settings are read when a claim is refused, not when the module loads.
 */
const canVerify = () =>
  siteConfig().options.userProfileSettings.documents.values.sumsub &&
  verificationValues.verifiesBonusClaims;

/**
 * The id must be the same key that `isUnderWay` looks for.
 */
const named = (bonus: Named) => ({ id: bonusKey(bonus), subject: cleanText(bonus.name) });

/**
 * The names cross over: `id` goes out as `client_bonus_id`, and `bonus_id` is the partner's. A
 * bonus with id 2 and partner id 81 gives `{ bonus_id: 81, client_bonus_id: 2 }`.
 */
const idsOf = ({ id, partnerBonusId }: Ids) => ({ bonus_id: partnerBonusId, client_bonus_id: id });

const buildClaimBonusRequest = (ids: Ids): Command => ({
  command: "claim_bonus",
  params: idsOf(ids),
  rid: "CLAIM_BONUS",
});

const buildCancelBonusRequest = (ids: Ids): Command => ({
  command: "cancel_bonus",
  params: idsOf(ids),
  rid: "CANCEL_BONUS",
});

/**
 * Unlike the other two commands, this one sends no partner id.
 */
const buildConvertFreeDudRequest = ({ id }: Ids): Command => ({
  command: "convert_free_dud_to_money",
  params: { client_bonus_id: id },
  rid: "CONVERT_FREE_DUD_TO_MONEY",
});

/**
 * A sale in doubt points to the latest movements, where its money would show up, rather than to
 * the bonuses.
 */
const salePrompt: UnknownOutcomePrompt = {
  title: "BONUSES.DOUBT.CASH_OUT",
  question: "BONUSES.DOUBT.CASH_OUT_AGAIN",
  listName: "BONUSES.DOUBT.BALANCE_HISTORY",
  openList: openLatestMovements,
};
