export type BonusKind = "free bet" | "boost" | "wagering" | "free spins";

/** Sport has the free bets and boosts. */
export type BonusProduct = "Sport" | "Casino";

/** In the order of the backend's codes. */
export const bonusStates = ["offered", "waiting for a deposit", "active"] as const;

export interface BonusTerms {
  readonly kind: BonusKind;
  /** The partner's number for gifts of this sort: a player may hold several of one. */
  readonly definition?: number;
  readonly name?: string;
  readonly description?: string;
  /** Money; of a boost the largest stake, of free spins their number. */
  readonly amount: number;
  /** In seconds since the epoch. */
  readonly expires?: number;
  readonly needsDeposit?: boolean;
  /** It can't be claimed before the player has passed an identity check. */
  readonly needsIdentity?: boolean;
  /** A free bet is sold for its amount divided by this. */
  readonly divisor?: number;
  /** What a free bet wins at most, in percent of its amount. */
  readonly maxPercent?: number;
  /** What a boost adds. */
  readonly percent?: number;
  /** The kinds of bet that it's for, by their codes; none: all. */
  readonly dudTypes?: readonly number[];
  /** How much has to be staked until the money is the player's own, and how much has been. */
  readonly toWager?: number;
  readonly wagered?: number;
  /** The catalogue's number of the game that free spins are for. */
  readonly game?: number;
}

export interface Bonus extends BonusTerms {
  readonly id: number;
  readonly definition: number;
  readonly expires: number;
  /** How many movements of money the player had by then. */
  readonly claimedAfter?: number;
}

/** One change of what a player's bonuses are worth. */
export interface BonusChange {
  readonly time: number;
  readonly product: BonusProduct;
  readonly amount: number;
  /** "bonus 501 claimed", "bet 7". */
  readonly what: string;
  readonly game?: string;
}

/** Of a player's movements of money, what the book looks at. */
interface Movement {
  readonly what: string;
  readonly amount: number;
}

const week = 7 * 24 * 3600;

/** Everything that a player has been given and still has, and what came of the rest. */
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

  /** The casino's, on their way to become the player's own money. */
  get played(): readonly Bonus[] {
    const isPlayed = (bonus: Bonus) => this.stateOf(bonus) === "active" && !this.isExpired(bonus);
    return this.list.filter((bonus) => bonus.kind === "wagering" && isPlayed(bonus));
  }

  /** Gives the player something to claim. */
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

  /** Used, sold or given up: it's gone from everywhere. */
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

  /** What the player's stakes in the casino have done for it since it was claimed. */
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

/** Boosts and spins are worth what the player makes of them. */
export const worthOf = ({ kind, amount }: BonusTerms): number =>
  kind === "free bet" || kind === "wagering" ? amount : 0;
