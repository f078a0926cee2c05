import type { Backend } from "@/core/backend/Backend";
import type { Command } from "@/core/backend/protocol";
import { type LimitPeriod, minutesOf } from "@/core/config/limitPeriods";
import { showAlert } from "@/core/feedback/showAlert";
import { showToast } from "@/core/feedback/showToast";
import { translate } from "@/core/localization/translate";
import { closeDrawerAndPopToRoot } from "@/core/navigation/closeDrawerAndPopToRoot";
import { currentUserId } from "@/core/session/currentUserId";
import { closedAccount, forGood, storedExclusion } from "@/core/session/storedExclusion";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { UserSessionController } from "@/features/auth/UserSessionController";
import { ExclusionOrder } from "../ExclusionOrder";
import type { ProtectionOutcome } from "../ProtectionOrder";
import { isForGood } from "./ExclusionPeriod";
import {
  buildAccountClosureRequest,
  buildDayOffRequest,
  buildPermanentExclusionRequest,
  buildSelfExclusionRequest,
  buildSmsSelfExclusionRequest,
  type ExclusionKind,
} from "./exclusionRequests";
import { isLoginRefused, showSelfExclusionError } from "./showSelfExclusionError";

type Session = Pick<
  UserSessionController,
  "checkLogin" | "follow" | "logout" | "setExclusionAsked"
>;

interface ExclusionOptions {
  readonly kind?: ExclusionKind;
  /** The backend's code for exclusions of exactly this length. Replaces the code of `kind`. */
  readonly excTypeOverride?: number;
  /** If false, only blocks betting: the player stays logged in. */
  readonly logout?: boolean;
  readonly password?: string;
}

/**
 * Excludes players for as long as they want. A success logs them out. If the order gets no answer, the
 * app checks the login: the backend refuses to restore it if the player is excluded.
 */
export class SelfExclusionController extends ChangeNotifier {
  private readonly exclusion: ExclusionOrder;
  private readonly block: ExclusionOrder;
  /** An exclusion timed out: it may have begun. */
  private isInDoubt = false;

  constructor(
    backend: Backend,
    private readonly session: Session,
  ) {
    super();
    this.exclusion = new ExclusionOrder(backend, {
      text: "PROTECTION_ORDER.EXCLUSION_UNKNOWN",
      onBack: () => this.tellNotExcluded(),
    });
    this.block = new ExclusionOrder(backend, { text: "PROTECTION_ORDER.BLOCK_UNKNOWN" });
    this.include(this.exclusion, this.block);
  }

  /** From the tap to the outcome. */
  get isUnderWay(): boolean {
    return this.exclusion.isUnderWay || this.block.isUnderWay;
  }

  start() {
    this.own(this.session.follow(this.exclusion.listener));
    this.own(this.session.follow(this.block.listener));
    const load = () => {
      this.isInDoubt = false;
    };
    this.own(this.session.follow({ onProfile: load }));
  }

  requestExclusion(period: LimitPeriod, options: ExclusionOptions = {}) {
    const { kind = "timeOut", logout = true, password = "", excTypeOverride } = options;
    const order = { kind, logout, password, excTypeOverride, minutes: minutesOf(period) };
    const request = buildSelfExclusionRequest(order);
    if (logout) this.exclude(request, endOf(period));
    else this.blockBets(request, isForGood(period) ? "blockedForGood" : "blocked");
  }

  /** Without a confirmation: the button for it has to work at once. */
  takeDayOff() {
    this.exclude(buildDayOffRequest(), endOf({ unit: "days", amount: 1 }));
  }

  closeAccount(reason: string) {
    this.exclude(buildAccountClosureRequest(reason), closedAccount);
  }

  excludePermanently(reason: string) {
    this.exclude(buildPermanentExclusionRequest(reason), forGood);
  }

  /** `code` is the one that the player got by SMS. Only for periods of whole days. */
  requestSmsSelfExclusion(period: LimitPeriod, code: string) {
    this.exclude(buildSmsSelfExclusionRequest(minutesOf(period), code), endOf(period));
  }

  private exclude(request: Command, end: number) {
    if (this.exclusion.isUnderWay) return;
    this.session.setExclusionAsked(true);
    storedExclusion.expect(end);
    this.exclusion.send(request, (outcome) => {
      if (outcome.status === "inForce") {
        this.isInDoubt = false;
        storedExclusion.set(end);
        // The player may have logged out before the answer came.
        if (currentUserId()) this.session.logout("exclusion");
        return showDone(end >= closedAccount ? "closed" : "excluded");
      }
      if (outcome.status === "unknown" || this.isLoginInDoubt(outcome, request)) {
        this.isInDoubt = true;
      } else showSelfExclusionError(outcome.answer);
      // An earlier order may have succeeded: only a check of the login can tell.
      if (this.isInDoubt) {
        this.exclusion.setUntold(true);
        storedExclusion.expect(end);
        return this.session.checkLogin();
      }
      this.session.setExclusionAsked(false);
      storedExclusion.expect(0);
    });
  }

  /**
   * Whether a refused login leaves the outcome open: excluded players are no longer logged in, so an
   * earlier order may have succeeded.
   */
  private isLoginInDoubt(outcome: ProtectionOutcome, request: Command): boolean {
    return isLoginRefused(outcome) && (this.isInDoubt || !hasPassword(request));
  }

  private blockBets(request: Command, what: keyof typeof doneTexts) {
    this.block.send(request, (outcome) => {
      if (outcome.status === "unknown") return;
      if (isLoginRefused(outcome) && !hasPassword(request)) return this.session.checkLogin();
      if (outcome.status !== "inForce") return showSelfExclusionError(outcome.answer);
      if (currentUserId()) closeDrawerAndPopToRoot();
      showDone(what);
    });
  }

  /** Called after a successful login, which proves that the exclusion isn't in force. */
  private tellNotExcluded() {
    this.exclusion.closeAlert();
    this.exclusion.setUntold(false);
    showAlert(translate("PROTECTION_ORDER.NOT_EXCLUDED.TITLE"), {
      subtitle: translate("PROTECTION_ORDER.NOT_EXCLUDED.SUB_TITLE"),
    });
  }
}

const hasPassword = ({ params }: Command) => params?.password !== undefined;

const endOf = (period: LimitPeriod) =>
  isForGood(period) ? forGood : Date.now() + minutesOf(period) * 60_000;

const doneTexts = {
  excluded: [
    "USER.USER_PAGE.SELF_EXCLUSION.TOAST.TITLE",
    "USER.USER_PAGE.SELF_EXCLUSION.TOAST.DESCRIPTION",
  ],
  blocked: [
    "USER.USER_PAGE.BETTING_BLOCK.TOAST.TITLE",
    "USER.USER_PAGE.BETTING_BLOCK.TOAST.DESCRIPTION",
  ],
  blockedForGood: [
    "USER.USER_PAGE.BETTING_BLOCK.TOAST.TITLE",
    "USER.USER_PAGE.BETTING_BLOCK.TOAST.FOR_GOOD",
  ],
  closed: ["USER.SELF_EXCLUSION.SUCCESS.TITLE", "USER.SELF_EXCLUSION.SUCCESS.MESSAGE"],
} as const;

function showDone(what: keyof typeof doneTexts) {
  const [title, text] = doneTexts[what];
  showToast(translate(text), { type: "success", title: translate(title) });
}
