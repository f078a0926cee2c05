import type { JsonObject } from "../src/core/backend/protocol";
import { BonusBook } from "./features/rewards/BonusBook";
import type { SentDocument } from "./features/verification/SentDocument";
import { type Item, ItemStore } from "./ItemStore";
import { codes, Refusal } from "./Refusal";
import { Settings } from "./Settings";

/** One transaction on a player's balance. */
export interface Movement {
  readonly id: number;
  /** Seconds since the epoch. */
  readonly time: number;
  /** Negative when the player paid. */
  readonly amount: number;
  /** The reason, in a form that tests can look for: "bet 7", "deposit 3". */
  readonly what: string;
  /** The profile's field with the balance that changed. */
  readonly purse: string;
  /** The balance after the transaction. */
  readonly balance: number;
}

/** A bet as "dud_history" returns it. */
export type PlacedBet = JsonObject & { readonly id: number };

/** Money has at most eight decimals: rounds off the errors of binary fractions. */
const round = (amount: number) => Math.round(amount * 1e8) / 1e8;

/** What blocks a login after the right password. */
export type Hurdle = "second factor" | "code by phone" | "code by e-mail" | "blocked";

/** A player's account: the profile that the app follows, the money and the bets. */
export class Player {
  /** The profile, as clients get it from "get" with the source "user". */
  readonly store = new ItemStore(["profile"]);
  readonly profile: Item;
  readonly notifications = new ItemStore(["user"]);
  /** Other data that commands save for the player. Tests change them, too. */
  readonly settings = new Settings({});
  /** All transactions, oldest first. */
  readonly movements: Movement[] = [];
  /** The login token; empty while logged out. */
  token = "";
  hurdle?: Hurdle;
  /**
   * Whether the player has a history of bets and payments from before the world began. New accounts have
   * none.
   */
  hasPast = false;
  /** By id, oldest first. */
  readonly bets = new Map<number, PlacedBet>();
  /** Documents that prove the player's identity, oldest first. */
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
   * Moves money: nothing else may change a balance. Throws when the balance is too low, so book first,
   * then do what was paid for.
   */
  book(amount: number, what: string, purse = "balance"): Movement {
    const balance = round(this.balanceOf(purse) + amount);
    if (amount < 0 && balance < 0) throw new Refusal(codes.insufficientBalance);
    const id = this.movements.length + 1;
    const movement = { id, time: this.seconds(), amount: round(amount), what, purse, balance };
    this.movements.push(movement);
    this.change({ [purse]: balance });
    if (what.startsWith("deposit")) {
      this.change({ last_deposit_time: this.seconds() });
      // The deposit may activate a bonus.
      this.countBonuses();
    }
    return movement;
  }

  private countBonuses() {
    const bonus_balance = this.bonuses.played.reduce((sum, { amount }) => sum + amount, 0);
    if (bonus_balance !== this.balanceOf("bonus_balance")) this.change({ bonus_balance });
  }

  /** Changes the profile. Every device of the player gets it with the next push. */
  change(fields: JsonObject) {
    this.store.change(this.profile, fields);
  }
}
