import type { JsonObject } from "../../src/core/backend/protocol";
import type { Random } from "../Random";
import { firstWords, houses, languages, makers, secondWords, tables } from "./names";

export interface CatalogGame {
  readonly id: number;
  /** Id by which the game is started, and under which the backend counts its bets. */
  readonly externalId: number;
  readonly name: string;
  readonly view: "slots" | "live";
  readonly provider: number;
  readonly categories: readonly number[];
  /** The game as the content service returns it. */
  readonly item: JsonObject;
}

interface Category {
  readonly id: number;
  readonly title: string;
  readonly icon: string;
}

/** These names must keep their ids: the app has icons for them. */
const knownIds: Readonly<Record<string, number>> = {
  "Video slots": 51,
  "Classic slots": 36,
  Jackpots: 59,
  "Scratch cards": 60,
  Keno: 63,
  New: 65,
  "Table games": 94,
  Popular: 95,
  Exclusive: 218,
  Fishing: 233,
  Megaways: 246,
  "Buy bonus": 247,
  Blackjack: 1,
  Roulette: 2,
  Poker: 3,
  Baccarat: 4,
  "Game shows": 6,
};

const named = (first: number, titles: string): readonly Category[] =>
  titles.split(",").map((title, index) => ({
    id: knownIds[title] ?? first + index,
    title,
    icon: title.toLowerCase().replaceAll(" ", "_"),
  }));

const slotCategories = named(
  101,
  "New,Video slots,Popular,Jackpots,Megaways,Buy bonus,Hold and win,Classic slots,Fruits,Egypt,Adventure,Animals,Asia,Books,Candy,Christmas,Cluster pays,Crash games,Fantasy,Fishing,Gems,Halloween,High volatility,History,Irish luck,Mining,Music,Mythology,Ocean,Pirates,Retro,Scratch cards,Space,Sports,Table games,Vampires,Vikings,Western,Keno,Exclusive",
);
const liveCategories = named(
  201,
  "Roulette,Blackjack,Baccarat,Poker,Game shows,Dice,Wheels,Speed tables,VIP tables,Local languages",
);

/** Categories with pages of their own: virtual sports and TV games. */
const productCategories = [35, 54];
const isOfProduct = (category: number) => productCategories.includes(category);

const badges = ["new", "top", "exclusive", "jackpot", "promo", "tournament"];

/** The partner's casino, as large as a real one. The same seed gives the same catalog. */
export class Catalog {
  readonly categories = { slots: slotCategories, live: liveCategories };
  readonly providers: readonly JsonObject[] = makers.flatMap((maker, row) =>
    houses.map((house, column) => ({
      id: row * houses.length + column + 1,
      name: `${maker}${house}`.toLowerCase(),
      title: `${maker} ${house}`,
      badge: column === 0 && row < 3 ? { class: "new" } : null,
      icon: column === 0 && maker === "Harrow" ? "harrow" : null,
    })),
  );
  readonly games: readonly CatalogGame[];
  private readonly byId: ReadonlyMap<number, CatalogGame>;
  private readonly byExternalId: ReadonlyMap<number, CatalogGame>;

  constructor(private readonly random: Random) {
    const slots = Array.from({ length: 6000 }, (_, index) => this.makeSlot(index));
    const live = Array.from({ length: 300 }, (_, index) => this.makeTable(index));
    this.games = [...slots, ...live];
    this.byId = new Map(this.games.map((game) => [game.id, game]));
    this.byExternalId = new Map(this.games.map((game) => [game.externalId, game]));
  }

  find(id: number): CatalogGame | undefined {
    return this.byId.get(id);
  }

  /** For lists that mix ids and external ids. No number is used for both. */
  findByEitherId(id: number): CatalogGame | undefined {
    return this.byId.get(id) ?? this.byExternalId.get(id);
  }

  private makeSlot(index: number): CatalogGame {
    // Adjacent games share neither word, so that a page of them looks like a real catalog.
    const first = firstWords[index % firstWords.length];
    const second =
      secondWords[(index + Math.floor(index / firstWords.length)) % secondWords.length];
    const others = slotCategories.slice(1);
    const categories = [this.random.pick(others).id, this.random.pick(others).id];
    if (index < 120) categories.unshift(slotCategories[0]?.id ?? 0);
    // The last hundred games belong to the product categories, half of them to each.
    if (index >= 5900) categories.push(productCategories[index % 2] ?? 0);
    return this.make(1001 + index, `${first} ${second}`, "slots", categories, 0.1, 100);
  }

  private makeTable(index: number): CatalogGame {
    const kind = tables[index % tables.length] ?? "";
    const language = languages[Math.floor(index / tables.length) % languages.length];
    const number = Math.floor(index / tables.length / languages.length) + 1;
    const category = liveCategories[index % liveCategories.length]?.id ?? 0;
    return this.make(8001 + index, `${kind} ${language} ${number}`, "live", [category], 1, 5000);
  }

  private make(
    id: number,
    name: string,
    view: "slots" | "live",
    categories: readonly number[],
    min: number,
    maxValue: number,
  ): CatalogGame {
    // Only the first providers have virtual sports or TV games.
    const makers = categories.some(isOfProduct) ? 4 : this.providers.length;
    const provider = Math.floor(this.random.next() * makers);
    const max = Math.round(this.random.between(maxValue / 10, maxValue) / 10) * 10;
    const { name: providerName = "", title = "" } = this.providers[provider] ?? {};
    const category = [...slotCategories, ...liveCategories].find(({ id }) => id === categories[0]);
    const hasBadge = this.random.next() < 0.2;
    const externalId = 400_000 + id;
    return {
      id,
      externalId,
      name,
      view,
      provider,
      categories,
      item: {
        id,
        externalGameId: String(externalId),
        name,
        provider: { name: providerName, title },
        categories: [...categories],
        extraCategory: { id: categories[0] ?? 0, title: category?.title ?? "" },
        types: { realMode: 1, funMode: view === "slots" ? 1 : 0 },
        webpSrc: { icon: `/pictures/casino/${id}` },
        dudLimits: {
          EUR: { min, max },
          USD: { min, max },
          GBP: { min, max },
        },
        ...(hasBadge && { badge: [{ class: this.random.pick(badges) }] }),
      },
    };
  }
}
