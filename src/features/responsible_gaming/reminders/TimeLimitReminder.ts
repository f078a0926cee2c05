import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { atTime } from "@/core/time/atTime";
import { limitPeriods } from "../limits/limitRules";
import type {
  SessionDurationLimits,
  SessionLimitPeriodType,
} from "../session/SessionDurationLimits";
import type { SessionTimeLeft } from "../session/SessionTimeLeft";
import type { LimitsLoader } from "./LimitsLoader";
import { type UsageMark, usageMarks } from "./usageMarks";

const minute = 60_000;

/**
 * In minutes. Polls at least this often, since the backend sends no message when a new day resets the
 * time.
 */
const longestPause = 5;

/**
 * Warns players when half of their playing time is used, and when all of it is. The backend counts that
 * time, and doesn't while the phone sleeps. So it's asked whenever a warning may be due.
 */
export class TimeLimitReminder extends ChangeNotifier {
  private limits?: SessionDurationLimits;
  private left: SessionTimeLeft = {};
  /** The time at which `left` was loaded; 0: never. */
  private leftAt = 0;
  private readonly given = new Set<string>();

  constructor(
    private readonly loader: Pick<LimitsLoader, "timeLimits" | "timeLeft">,
    private readonly warn: (period: SessionLimitPeriodType, mark: UsageMark) => void,
  ) {
    super();
  }

  start() {
    this.lookIn(1);
  }

  stop() {
    this.disposeOwned("look");
    this.limits = undefined;
    this.leftAt = 0;
    this.given.clear();
  }

  /** Reloads, and warns if something is due. Call it when anything may have changed. */
  async look() {
    this.lookIn(1);
    const [limits, left] = await Promise.all([this.loader.timeLimits(), this.loader.timeLeft()]);
    // If a load fails, continues with the last known values, so that no warning is lost.
    this.limits = limits ?? this.limits;
    if (left || this.leftAt === 0) {
      this.left = left ?? {};
      this.leftAt = Date.now();
    }
    if (this.limits) this.judge(this.limits);
  }

  private judge(limits: SessionDurationLimits) {
    const played = (Date.now() - this.leftAt) / minute;
    let pause = Number.POSITIVE_INFINITY;
    for (const period of limitPeriods) {
      const limit = limits[period];
      if (limit <= 0) continue;
      pause = Math.min(pause, longestPause);
      const left = (this.left[period] ?? limit) - played;
      for (const mark of usageMarks) {
        const name = `${period} ${mark}`;
        const minutesUntil = left - limit * (1 - mark / 100);
        if (minutesUntil > 0) {
          pause = Math.min(pause, Math.ceil(minutesUntil));
          // Much more time is left than before: a new day has begun, with new warnings.
          if (minutesUntil > (limit * mark) / 200) this.given.delete(name);
        } else if (!this.given.has(name)) {
          this.given.add(name);
          this.warn(period, mark);
        }
      }
    }
    this.lookIn(pause);
  }

  private lookIn(minutes: number) {
    this.own(
      atTime(Date.now() + minutes * minute, () => this.look()),
      "look",
    );
  }
}
