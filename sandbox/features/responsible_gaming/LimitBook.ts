import type { Json, JsonObject } from "../../../src/core/backend/protocol";
import type { Player } from "../../Player";
import type { Calendar } from "./Calendar";
import { Limit } from "./Limit";

export const periods = ["single", "daily", "weekly", "monthly"] as const;
export type Period = (typeof periods)[number];

/** The backend's codes for periods, in deposit limits and in the history. */
export const periodTypes: Readonly<Record<Period, number>> = {
  single: 1,
  daily: 2,
  weekly: 3,
  monthly: 4,
};

const periodNames: Readonly<Record<Period, string>> = {
  single: "each",
  daily: "a day",
  weekly: "a week",
  monthly: "a month",
};

const day = 86_400;
const lengths: Readonly<Record<Period, number>> = {
  single: 0,
  daily: day,
  weekly: 7 * day,
  monthly: 30 * day,
};

const isBet = (what: string) => /^(bet|refund of bet) /.test(what);
const isSportMoney = (what: string) => /\bbet\b/.test(what);
const isGame = (what: string) => what.startsWith("game");

const both = "Sport and casino";

/** What can be limited, and how much of the limit a transaction uses up. */
const kinds = {
  deposit: {
    name: "Deposits",
    product: both,
    use: (what, sum) => (/^deposit /.test(what) ? sum : 0),
  },
  "sport bet": { name: "Bets", product: "Sport", use: (what, sum) => (isBet(what) ? -sum : 0) },
  "casino bet": {
    name: "Bets",
    product: "Casino",
    use: (what, sum) => (isGame(what) ? Math.max(-sum, 0) : 0),
  },
  "sport loss": {
    name: "Losses",
    product: "Sport",
    use: (what, sum) => (isSportMoney(what) ? -sum : 0),
  },
  "casino loss": {
    name: "Losses",
    product: "Casino",
    use: (what, sum) => (isGame(what) ? -sum : 0),
  },
  "net deposit": {
    name: "Net deposits",
    product: both,
    use: (what, sum) => (/^(deposit|withdrawal) /.test(what) ? sum : 0),
  },
  balance: { name: "Balance", product: both, use: () => 0 },
  time: { name: "Playing time", product: both, use: () => 0 },
} satisfies Record<string, LimitKind>;

interface LimitKind {
  readonly name: string;
  readonly product: string;
  readonly use: (what: string, amount: number) => number;
}

export type KindName = keyof typeof kinds;

/** All limits of one player, with what is left of them and the history of changes. */
export class LimitBook {
  /** Changes to the limits, the latest first. */
  readonly changes: JsonObject[] = [];
  /** Minutes for which the player was logged in, with the time of each. */
  readonly playedMinutes: { readonly time: number; readonly minutes: number }[] = [];
  private readonly limits = new Map<string, Limit>();

  constructor(
    readonly player: Player,
    readonly calendar: Calendar,
  ) {}

  find(kind: KindName, period: Period): number | undefined {
    return this.limits.get(`${kind} ${period}`)?.value;
  }

  /** Returns the time from which the limit applies, in seconds. */
  set(kind: KindName, period: Period, value?: number): number {
    const key = `${kind} ${period}`;
    const limit = this.limits.get(key) ?? new Limit(() => this.calendar.seconds);
    this.limits.set(key, limit);
    const isNew = limit.value !== value;
    const from = limit.set(value);
    // The history only lists limits on money.
    if (isNew && kind !== "time") this.note(kind, period, value);
    return from;
  }

  /** How much more the player may deposit, bet, lose or play; `undefined` without a limit. */
  remaining(kind: KindName, period: Period): number | undefined {
    const limit = this.find(kind, period);
    if (limit === undefined) return undefined;
    const used = period === "single" ? 0 : Math.max(this.used(kind, period), 0);
    return Math.max(Math.round((limit - used) * 100) / 100, 0);
  }

  /** Raises a limit at once, after a check that the player can afford it. */
  raise(kind: KindName, period: Period, value: number) {
    this.limits.get(`${kind} ${period}`)?.raise(value);
    this.note(kind, period, value);
  }

  /**
   * The first period whose limit would be exceeded. `largest` is the biggest single part of the amount.
   */
  findBroken(kind: KindName, amount: number, largest = amount): Period | undefined {
    return periods.find((period) => {
      const asked = period === "single" ? largest : amount;
      return asked > (this.remaining(kind, period) ?? asked);
    });
  }

  note(kind: KindName, period: Period, limit?: number, time = this.calendar.seconds) {
    const { name, product } = kinds[kind];
    this.changes.unshift({
      Id: this.changes.length + 1,
      ClientId: this.player.profile.id,
      PeriodType: periodTypes[period],
      Period: 1,
      Limit: limit ?? null,
      Created: time,
      TypeName: name,
      PeriodTypeName: kind === "balance" ? "" : periodNames[period],
      ProductCategoryName: product,
    });
  }

  private used(kind: KindName, period: Period): number {
    const start = this.calendar.seconds - lengths[period];
    if (kind === "balance") return this.player.balanceOf();
    if (kind === "time") {
      return this.playedMinutes.reduce(
        (sum, { time, minutes }) => sum + (time > start ? minutes : 0),
        0,
      );
    }
    const { use } = kinds[kind];
    return this.player.movements.reduce(
      (sum, { what, amount, time }) =>
        this.calendar.read(time) > start ? sum + use(what, amount) : sum,
      0,
    );
  }
}

/** Reads an amount from the app. Returns `undefined`, no limit, if it's missing or an empty text. */
export function readLimit(given: Json | undefined): number | undefined {
  if (given === undefined || given === null || given === "") return undefined;
  const amount = Number(given);
  return Number.isFinite(amount) && amount >= 0 ? amount : undefined;
}
