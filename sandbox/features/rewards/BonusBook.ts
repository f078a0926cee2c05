export type BonusKind = "free bet" | "boost" | "wagering" | "free spins";

/** Free bets and boosts are for sport, all other bonuses for the casino. */
export type BonusProduct = "Sport" | "Casino";

/** The index is the backend's code. */
export const bonusStates = ["offered", "waiting for a deposit", "active"] as const;

export interface BonusTerms {
  readonly kind: BonusKind;
  /** The partner's id for this type of bonus. A player may have several of one type. */
  readonly definition?: number;
  readonly name?: string;
  readonly description?: string;
  /** An amount of money; for a boost the highest stake, for free spins their number. */
  readonly amount: number;
  /** In seconds since the epoch. */
  readonly expires?: number;
  readonly needsDeposit?: boolean;
  /** Can only be claimed after an identity check. */
  readonly needsIdentity?: boolean;
  /** Selling a free bet pays its amount divided by this. */
  readonly divisor?: number;
  /** A free bet's highest payout, in percent of its amount. */
  readonly maxPercent?: number;
  /** Percent by which a boost raises the winnings. */
  readonly percent?: number;
  /** Codes of the types of bet that can use it. Unset: all. */
  readonly dudTypes?: readonly number[];
  /**
   * How much must be staked before the bonus becomes the player's own money, and how much was staked
   * already.
   */
  readonly toWager?: number;
  readonly wagered?: number;
  /** For free spins: the game's id in the catalog. */
  readonly game?: number;
}

export interface Bonus extends BonusTerms {
  readonly id: number;
  readonly definition: number;
  readonly expires: number;
  /** Number of the player's transactions at the time of the claim. */
  readonly claimedAfter?: number;
}

/** A change in the total value of a player's bonuses. */
export interface BonusChange {
  readonly time: number;
  readonly product: BonusProduct;
  readonly amount: number;
  /** The reason, such as "bonus 501 claimed" or "bet 7". */
  readonly what: string;
  readonly game?: string;
}

/** The fields of a transaction that matter here. */
interface Movement {
  readonly what: string;
  readonly amount: number;
}

const week = 7 * 24 * 3600;

/** A player's bonuses, and the history of their value. */
export class BonusBook {
  private readonly held = new Map<number, Bonus>();
  readonly changes: BonusChange[] = [];
  private lastId: number;

  constructor(
    playerId: number,
    private readonly movements: readonly Movement[],
    private readonly seconds: () => number,
    private readonly onChange: () => void,
  ) {
    this.lastId = playerId * 1000;
  }

  get list(): readonly Bonus[] {
    return [...this.held.values()];
  }

  /** Active casino bonuses, which become the player's own money once enough is staked. */
  get played(): readonly Bonus[] {
    const isPlayed = (bonus: Bonus) => this.stateOf(bonus) === "active" && !this.isExpired(bonus);
    return this.list.filter((bonus) => bonus.kind === "wagering" && isPlayed(bonus));
  }

  /** Adds a bonus, which the player still has to claim. */
  give(terms: BonusTerms & { readonly id?: number }): Bonus {
    const id = terms.id ?? ++this.lastId;
    const bonus = { definition: id, expires: this.seconds() + week, ...terms, id };
    this.held.set(id, bonus);
    return bonus;
  }

  find(id: unknown): Bonus | undefined {
    return typeof id === "number" ? this.held.get(id) : undefined;
  }

  claim(bonus: Bonus) {
    this.held.set(bonus.id, { ...bonus, claimedAfter: this.movements.length });
    this.note(bonus, worthOf(bonus), `bonus ${bonus.id} claimed`);
  }

  /** Removes a bonus that was used, sold or given up. */
  remove({ id }: { readonly id: number }, what: string) {
    const bonus = this.held.get(id);
    if (!bonus) return;
    if (this.stateOf(bonus) === "offered") this.claim(bonus);
    this.held.delete(id);
    this.note(bonus, -worthOf(bonus), what);
  }

  stateOf(bonus: Bonus): (typeof bonusStates)[number] {
    if (bonus.claimedAfter === undefined) return "offered";
    return this.lacksDeposit(bonus) ? "waiting for a deposit" : "active";
  }

  isExpired = ({ expires }: Bonus) => expires <= this.seconds();

  /** How much the player has staked in the casino for this bonus. */
  wageredOf({ claimedAfter = 0, wagered = 0, toWager = 0 }: Bonus): number {
    const stakes = this.movements
      .slice(claimedAfter)
      .filter(({ what, amount }) => what.startsWith("game") && amount < 0);
    return Math.min(
      stakes.reduce((sum, { amount }) => sum - amount, wagered),
      toWager,
    );
  }

  private lacksDeposit({ needsDeposit, claimedAfter = this.movements.length }: Bonus): boolean {
    const since = this.movements.slice(claimedAfter);
    return needsDeposit === true && !since.some(({ what }) => what.startsWith("deposit"));
  }

  private note(bonus: Bonus, amount: number, what: string) {
    if (amount === 0 || this.lacksDeposit(bonus)) return;
    this.changes.push({ time: this.seconds(), product: productOf(bonus), amount, what });
    this.onChange();
  }
}

export const productOf = ({ kind }: BonusTerms): BonusProduct =>
  kind === "free bet" || kind === "boost" ? "Sport" : "Casino";

/** Boosts and free spins count as nothing until they win. */
export const worthOf = ({ kind, amount }: BonusTerms): number =>
  kind === "free bet" || kind === "wagering" ? amount : 0;
