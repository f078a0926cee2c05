import type { JsonObject } from "../src/core/backend/protocol";
import { BonusBook } from "./features/rewards/BonusBook";
import type { SentDocument } from "./features/verification/SentDocument";
import { type Item, ItemStore } from "./ItemStore";
import { codes, Refusal } from "./Refusal";
import { Settings } from "./Settings";

/** One movement of a player's money. */
export interface Movement {
  readonly id: number;
  /** Seconds since the epoch. */
  readonly time: number;
  /** Below zero when the player paid. */
  readonly amount: number;
  /** For what, in a form that tests can look for: "bet 7", "deposit 3". */
  readonly what: string;
  /** The profile's field that it changed. */
  readonly purse: string;
  /** What was in there afterwards. */
  readonly balance: number;
}

/** A bet as "dud_history" tells it. */
export type PlacedBet = JsonObject & { readonly id: number };

/** Money has at most eight decimals, whatever binary fractions make of it. */
const round = (amount: number) => Math.round(amount * 1e8) / 1e8;

/** What stands between the right password and the account. */
export type Hurdle = "second factor" | "code by phone" | "code by e-mail" | "blocked";

/** A player's account: the profile that the app follows, the money and the bets. */
export class Player {
  /** What "user" reads for this player. */
  readonly store = new ItemStore(["profile"]);
  readonly profile: Item;
  readonly notifications = new ItemStore(["user"]);
  /** What commands save for the player, and what a test has them go by. */
  readonly settings = new Settings({});
  /** Every movement of money, the oldest first. */
  readonly movements: Movement[] = [];
  /** Lets whoever has it act as the player; empty while nobody is logged in. */
  token = "";
  hurdle?: Hurdle;
  /** Has played here before the world began. Newcomers haven't: nothing is told of them. */
  hasPast = false;
  /** By id, the oldest first. */
  readonly bets = new Map<number, PlacedBet>();
  /** What proves who the player is, the oldest first. */
  readonly documents: SentDocument[] = [];
  readonly bonuses: BonusBook;

  constructor(
    readonly username: string,
    public password: string,
    profile: JsonObject & { readonly id: number },
    private readonly seconds: () => number,
  ) {
    this.profile = this.store.add(profile);
    this.bonuses = new BonusBook(profile.id, this.movements, seconds, () => this.countBonuses());
  }

  balanceOf(purse = "balance"): number {
    return Number(this.profile.fields[purse] ?? 0);
  }

  /**
   * Moves money: the only way in which a balance changes. It refuses to take more than there is, so
   * book first, then do what was paid for.
   */
  book(amount: number, what: string, purse = "balance"): Movement {
    const balance = round(this.balanceOf(purse) + amount);
    if (amount < 0 && balance < 0) throw new Refusal(codes.insufficientBalance);
    const id = this.movements.length + 1;
    const movement = { id, time: this.seconds(), amount: round(amount), what, purse, balance };
    this.movements.push(movement);
    this.change({ [purse]: balance });
    // A deposit may be what a bonus has waited for.
    if (what.startsWith("deposit")) this.countBonuses();
    return movement;
  }

  private countBonuses() {
    const bonus_balance = this.bonuses.played.reduce((sum, { amount }) => sum + amount, 0);
    if (bonus_balance !== this.balanceOf("bonus_balance")) this.change({ bonus_balance });
  }

  /** Changes the profile. Every device of the player hears of it with the world's next push. */
  change(fields: JsonObject) {
    this.store.change(this.profile, fields);
  }
}
