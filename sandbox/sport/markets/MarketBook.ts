/*
 * Turns the general market types into the definitions for one sport, filling in its words and
 * working out names, order and groups. `market` is the way in: it looks up a definition by name,
 * scope and line, and has it created on first use. Games then compare definitions by identity, so
 * one book must serve a game for as long as it runs.
 */
import type { JsonObject } from "../../../src/core/backend/protocol";
import type { Scope } from "../play/Play";
import { type MarketType, marketTypes, type Outcome } from "./marketTypes";

export type MarketName = keyof typeof marketTypes;

export interface MarketKind {
  readonly type: string;
  readonly scope: Scope;
  readonly fields: JsonObject;
  readonly outcomes: readonly Outcome[];
  /** Whether this is the main market: who wins the game. */
  readonly isWinner: boolean;
}

/**
 * The position in `marketTypes` decides the display order, so moving a type there moves its
 * market.
 */
const names = Object.keys(marketTypes);
const groups = ["Main", "Totals", "Handicaps", "Scores"];

/**
 * The definitions of one sport's markets. Each is created once and shared by all games, which only add
 * ids and prices.
 */
export class MarketBook {
  /**
   * `GameMarkets` uses these objects as keys of a map. A new object for the same market would make
   * it close the market and open another.
   */
  private readonly kinds = new Map<string, MarketKind>();

  /** The sport's words, as in "goals" and "half". */
  constructor(
    private readonly score: string,
    private readonly period: string,
  ) {}

  market(name: MarketName, scope: Scope, base?: number): MarketKind {
    // A missing base is written as "undefined" and so is kept apart from a base of 0.
    const key = `${name} ${scope} ${base}`;
    const kind = this.kinds.get(key) ?? this.create(name, scope, base);
    this.kinds.set(key, kind);
    return kind;
  }

  private create(name: MarketName, scope: Scope, base = 0): MarketKind {
    const market: MarketType = marketTypes[name];
    const isPeriod = typeof scope === "number";
    const type = isPeriod ? `Period${market.fields.type}` : market.fields.type;
    // Period markets come after all those of the whole game. Each place has a range of 1000, and
    // starting at 500 leaves room for negative handicaps: at place 0, -2.5 gives 498 and 2.5 gives
    // 503.
    const place = names.indexOf(name) + (isPeriod ? names.length : 0);
    // In `fields`, later entries win: a market type can replace the defaults above it, but not its
    // type, name or order.
    return {
      type,
      scope,
      isWinner: !isPeriod && market.fields.display_key.endsWith("WINNER"),
      outcomes: market.outcomes(base).map((outcome, index) => ({
        ...outcome,
        fields: { ...outcome.fields, order: index + 1, original_order: index + 1 },
      })),
      fields: {
        display_sub_key: "MATCH",
        col_count: 2,
        cashout: 1,
        ...market.fields,
        type,
        market_type: type,
        name: this.nameOf(market, scope),
        // Lines of the same market are listed together, the lowest first.
        order: place * 1000 + 500 + Math.round(base),
        ...this.groupOf(market, isPeriod),
        ...(market.hasLine && { base }),
        ...(isPeriod && { display_sub_key: "PERIOD", sequence: scope, has_early_payout: false }),
      },
    };
  }

  private nameOf({ name }: MarketType, scope: Scope): string {
    const text = name.replace("{score}", this.score).replace("{period}", this.period);
    if (typeof scope !== "number") return capitalise(text);
    // With "goals" and "half", a name "Total {score}" becomes "1st half total goals" for scope 1.
    return `${ordinal(scope)} ${this.period} ${text.replace("Match ", "").toLowerCase()}`;
  }

  private groupOf({ group }: MarketType, isPeriod: boolean): JsonObject {
    // Groups count from 1. All period markets share number 5, after the four fixed groups.
    const order = (isPeriod ? groups.length : groups.indexOf(group)) + 1;
    const periods = this.period === "half" ? "Halves" : `${capitalise(this.period)}s`;
    return { group_id: order, group_name: isPeriod ? periods : group, group_order: order };
  }
}

function capitalise(text: string): string {
  return text.charAt(0).toUpperCase() + text.slice(1);
}

function ordinal(number: number): string {
  // 1 to 3 have their own endings; 4 is past the end of the list and falls back to "th".
  return `${number}${["th", "st", "nd", "rd"][number] ?? "th"}`;
}
