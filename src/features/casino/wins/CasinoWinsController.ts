import type { Backend } from "@/core/backend/Backend";
import { onNewSession } from "@/core/backend/sessionEvents";
import type { CmsClient } from "@/core/content/CmsClient";
import { navigationValues } from "@/core/navigation/navigationValues";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { Disposer } from "@/core/state/Disposer";
import { WinList } from "./WinList";

/** Periods of the big wins. The order matters: links name a period by its index. */
export const winPeriods = ["day", "week", "month"] as const;

export type PeriodType = (typeof winPeriods)[number];

const days: Readonly<Record<PeriodType, number>> = { day: 1, week: 7, month: 30 };

const count = 6;

/** The latest and the biggest wins in the casino. They load while they're shown. */
export class CasinoWinsController extends ChangeNotifier {
  readonly lastWins: WinList;
  /** The biggest wins of `period`. */
  readonly bigWins: WinList;
  period: PeriodType = "day";
  private watchers = 0;

  constructor(
    private readonly backend: Backend,
    cms: CmsClient,
  ) {
    super();
    this.lastWins = new WinList(backend, cms);
    this.bigWins = new WinList(backend, cms);
    this.own(() => this.lastWins.dispose());
    this.own(() => this.bigWins.dispose());
  }

  start() {
    this.own(navigationValues.addListener(() => this.followPeriod()));
    this.own(onNewSession(this.backend, () => this.watchers > 0 && this.load()));
    this.followPeriod();
  }

  /** Loads the wins now and after each reconnect. Returns a disposer. */
  readonly watch = (): Disposer => {
    this.watchers++;
    this.load();
    return () => {
      this.watchers--;
    };
  };

  readonly loadLastWins = () =>
    this.lastWins.request({
      command: "casino_get_partner_last_wins",
      params: { count },
      rid: "CASINO_GET_PARTNER_LAST_WINS",
    });

  readonly loadBigWins = () =>
    this.bigWins.request({
      command: "casino_get_partner_last_big_wins",
      params: { count, period_type: days[this.period] },
      rid: "CASINO_GET_PARTNER_LAST_BIG_WINS",
    });

  private load() {
    this.loadLastWins();
    this.loadBigWins();
  }

  private followPeriod() {
    const period = winPeriods[navigationValues.read("lastBigWinPeriodIndex").index ?? 0] ?? "day";
    if (period === this.period) return;
    this.period = period;
    this.bigWins.clear();
    this.notify();
    if (this.watchers > 0) this.loadBigWins();
  }
}
