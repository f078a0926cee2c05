import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { atTime } from "@/core/time/atTime";
import { limitPeriods } from "../limits/limitRules";
import type {
  SessionDurationLimits,
  SessionLimitPeriodType,
} from "../session/SessionDurationLimits";
import type { SessionTimeLeft } from "../session/SessionTimeLeft";
import type { LimitQuestions } from "./LimitQuestions";
import { type UsageMark, usageMarks } from "./usageMarks";

const minute = 60_000;

/** In minutes. A new day, with all its time, begins without a word of the backend. */
const longestPause = 5;

/**
 * Warns players who have used half of the time that they let themselves play, and all of it. The backend
 * counts that time, so it's asked whenever a warning may be due: while a phone sleeps, nobody plays.
 */
export class TimeLimitReminder extends ChangeNotifier {
  private limits?: SessionDurationLimits;
  private left: SessionTimeLeft = {};
  /** When so much was left; 0: never asked. */
  private leftAt = 0;
  private readonly given = new Set<string>();

  constructor(
    private readonly questions: Pick<LimitQuestions, "timeLimits" | "timeLeft">,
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

  /** Something may have changed. */
  async look() {
    this.lookIn(1);
    const [limits, left] = await Promise.all([
      this.questions.timeLimits(),
      this.questions.timeLeft(),
    ]);
    // What can't be loaded silences no warning: then it goes on from what was known.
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
          // Far from it again: that's another day.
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
