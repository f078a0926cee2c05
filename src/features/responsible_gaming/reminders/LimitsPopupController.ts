import type { Backend } from "@/core/backend/Backend";
import { limitValues } from "@/core/brand/limitValues";
import { isSecureAddress } from "@/core/links/isSecureAddress";
import { currentUserId } from "@/core/session/currentUserId";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { Disposer } from "@/core/state/Disposer";
import { atTime } from "@/core/time/atTime";
import type { UserProfile } from "@/features/auth/UserProfile";
import type { UserSessionController } from "@/features/auth/UserSessionController";
import type { DepositLimits } from "../limits/DepositLimits";
import { limitPeriods } from "../limits/limitRules";
import type { SessionLimitController } from "../session/SessionLimitController";
import { LimitsLoader } from "./LimitsLoader";
import type { LimitsStatus } from "./listLimits";
import { ReminderQueue } from "./ReminderQueue";
import { showBankOffer, showTotalTime, showUsage } from "./showReminders";
import { TimeLimitReminder } from "./TimeLimitReminder";
import { findRemainingPercent, usageMarks } from "./usageMarks";

/** In ms, between two reminders of how long the player has been logged in. */
const totalTimePause = 30 * 60_000;

/** States in which the bank has to confirm the limit for net deposits. */
const unconfirmedStates = [1, 2];

/** Reminds players of their limits, before these are reached. */
export class LimitsPopupController extends ChangeNotifier {
  private readonly loader: LimitsLoader;
  private readonly reminders = new ReminderQueue();
  private readonly time: TimeLimitReminder;
  /** Id of the player's main account: it stays the same when they switch accounts. */
  private person = "";
  /** After each login, the player sees the state of all limits once. */
  private isStatusDue = false;

  constructor(
    backend: Backend,
    private readonly session: Pick<UserSessionController, "follow">,
    private readonly ownTimeLimits: SessionLimitController["limits"],
    private readonly showLimitsStatus: (status: LimitsStatus) => Disposer,
  ) {
    super();
    this.loader = new LimitsLoader(backend);
    this.time = new TimeLimitReminder(this.loader, (period, mark) =>
      this.reminders.add(`time ${period} ${mark}`, () => showUsage("time", period, mark)),
    );
    this.include(this.loader, this.reminders, this.time);
  }

  start() {
    this.own(
      this.session.follow({
        onProfile: (profile) => limitValues.limitPopupsEnabled && this.onProfile(profile),
        onLogout: () => this.forget(),
      }),
    );
    let known = this.ownTimeLimits.value;
    this.own(
      this.ownTimeLimits.addListener(() => {
        const { value } = this.ownTimeLimits;
        // The time limits have reloaded: the player may have changed them.
        if (this.person && value && value !== known) this.time.look();
        known = value;
      }),
    );
  }

  /** Call it before a deposit: warns players who have used half of a deposit limit, or all of it. */
  async requestDepositLimit() {
    this.checkDepositLimitUsage(await this.loader.depositLimits());
  }

  /** Call it before a deposit: offers the bank's page if the bank has to confirm a limit. */
  async requestNetDepositCheck() {
    const state = await this.loader.limitCheckState();
    if (state !== undefined && unconfirmedStates.includes(state)) this.offerBankPage();
  }

  /**
   * Offers the bank's page. `note`: added to the text. `onFailed`: called if there is no link to the
   * page.
   */
  async offerBankPage({ note, onFailed }: { note?: string; onFailed?: () => void } = {}) {
    const url = await this.loader.bankLink();
    if (isSecureAddress(url)) this.reminders.add("bank", () => showBankOffer(url, note));
    else onFailed?.();
  }

  private onProfile({ personal }: UserProfile) {
    const person = String(personal.ownerId ?? personal.id);
    if (person === this.person) {
      // After a reconnect, or in another account of the same player.
      this.time.look();
    } else {
      this.person = person;
      this.isStatusDue = true;
      this.time.start();
      this.countTotalTime();
    }
    if (this.isStatusDue) this.showLimitPopups();
  }

  private forget() {
    this.reminders.clear();
    this.time.stop();
    // After a switch of accounts, the player is still logged in.
    if (currentUserId()) return;
    this.person = "";
    this.disposeOwned("total time");
  }

  /**
   * Shows all limits in one dialog, once they have loaded. Those that couldn't be loaded are named, too.
   */
  private async showLimitPopups() {
    const { timeLimits, balanceLimit, depositLimits, timeLeft } = this.loader;
    const warn = async () => {
      const limits = await depositLimits();
      this.checkDepositLimitUsage(limits);
      return limits;
    };
    const [time, balance, deposits, left] = await Promise.all([
      timeLimits(),
      balanceLimit(),
      warn(),
      timeLeft(),
    ]);
    // A reconnect loads everything again, but only one dialog is shown.
    if (!this.isStatusDue || (!time && !balance && !deposits)) return;
    const status = { time, balance, deposits, weeklyTimeLeft: left?.weekly };
    this.reminders.add("status", () => {
      this.isStatusDue = false;
      return this.showLimitsStatus(status);
    });
  }

  private checkDepositLimitUsage(limits: DepositLimits = {}) {
    const remaining = {
      daily: limits.remainingDaily,
      weekly: limits.remainingWeekly,
      monthly: limits.remainingMonthly,
    };
    for (const period of limitPeriods) {
      const limit = limits[period];
      if (!limit?.gt(0)) continue;
      const usedPercent = 100 - findRemainingPercent(limit, remaining[period]);
      for (const mark of usageMarks.filter((mark) => usedPercent >= mark)) {
        this.reminders.add(`deposits ${period} ${mark}`, () => showUsage("deposits", period, mark));
      }
    }
  }

  private countTotalTime() {
    const start = Date.now();
    const wait = () => {
      const remind = () => {
        this.reminders.add("total time", () => showTotalTime((Date.now() - start) / 1000));
        wait();
      };
      this.own(atTime(Date.now() + totalTimePause, remind), "total time");
    };
    wait();
  }
}
