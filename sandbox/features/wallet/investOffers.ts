/** A house of which players can buy shares. Amounts are in US dollars. */
export interface Offer {
  readonly id: number;
  readonly name: string;
  readonly percent: number;
  readonly monthlyIncome: number;
  readonly volume: number;
  /**
   * In dollars, like `volume`. The only field that changes: `invest` lowers it with each purchase
   * and raises it when shares are sold back.
   */
  availableVolume: number;
  readonly unitPrice: number;
  readonly surface: number;
  readonly serviceFee: number;
}

interface Brand {
  readonly id: number;
  readonly name: string;
  readonly order: number;
  readonly offers: readonly Offer[];
}

interface Country {
  readonly id: number;
  readonly name: string;
  readonly brands: readonly Brand[];
}

/**
 * `percent` and `income` are in percent, but `sold` is a fraction from 0 to 1.
 */
type Row = readonly [name: string, percent: number, income: number, volume: number, sold: number];

/**
 * By country and builder. Each row: name, income from the sale and per month in percent, volume, part
 * sold.
 */
const rows: Readonly<Record<string, Readonly<Record<string, readonly Row[]>>>> = {
  Portugal: {
    "Saltmarsh Homes": [
      ["Copper Lane 19", 12.5, 0.85, 480_000, 0.75],
      ["Harbour Steps", 9, 0.7, 1_250_000, 0.32],
      ["The Old Cannery, upper floors and roof garden", 0, 1.1, 310_000, 0.98],
    ],
    "Kitefield Estates": [["Kitefield Court", 7.2, 0.6, 760_000, 0.1]],
  },
  Georgia: {
    "Orrin Living": [
      ["Orrin Heights", 14, 1.25, 920_000, 0.54],
      ["Vineyard Terrace", 11.5, 0.95, 275_000, 0],
    ],
  },
  Greece: { "Bay & Mortar": [["Lantern Quay", 8, 0.8, 640_000, 0.61]] },
};

/**
 * The counters start anew with each call, so ids come out the same, but the offers are new objects
 * with their initial `availableVolume`.
 */
export function makeOffers(): readonly Country[] {
  let lastOffer = 0;
  let lastBrand = 0;
  // `id` must stay the first property, since price and fee use the counter it raises. Copper Lane
  // 19 gets id 1, 120000 of 480000 available, a unit price of 125, 155 square metres and a fee of
  // 3.
  const makeOffer = ([name, percent, monthlyIncome, volume, sold]: Row): Offer => ({
    id: ++lastOffer,
    name,
    percent,
    monthlyIncome,
    volume,
    availableVolume: Math.round(volume * (1 - sold)),
    unitPrice: 100 + lastOffer * 25,
    surface: Math.round(volume / 3100),
    serviceFee: lastOffer % 2 === 0 ? 5 : 3,
  });
  // Brand and offer ids run on across countries: Orrin Living is brand 3 and its first offer is 5.
  // A row inserted further up therefore shifts all later ids.
  return Object.entries(rows).map(([country, brands], index) => ({
    id: index + 1,
    name: country,
    brands: Object.entries(brands).map(([name, offers]) => ({
      id: ++lastBrand,
      name,
      order: lastBrand,
      offers: offers.map(makeOffer),
    })),
  }));
}

const skies = ["#3B4A7A", "#5B3F6E", "#2F6468", "#6E4A3B", "#3E5B45"];
const walls = ["#E8B08A", "#D9D5E1", "#F0C36B", "#B9D4C8", "#E59AA6"];

/** Draws a row of houses at dusk, different for each offer. */
export function drawHouses(id: number): string {
  // Wraps around at the end of the list, so neighbouring houses get different walls.
  const pick = (list: readonly string[], turn: number) => list[(id + turn) % list.length];
  const houses = [0, 1, 2, 3].map((place) => {
    // From 150 to 259, so that every house has at least three floors. House 1 starts with 187, and
    // `y` becomes 133 to put its foot on the lower edge at 320.
    const height = 150 + ((id * 37 + place * 61) % 110);
    const [x, y] = [20 + place * 92, 320 - height];
    // Two windows per floor, dark where the sum is divisible by 3. The colours depend on nothing
    // but the numbers, so an offer's picture stays the same on each request.
    const windows = Array.from({ length: Math.floor(height / 48) }, (_, floor) =>
      [14, 48].map(
        (left) =>
          `<path d="M${x + left} ${y + 20 + floor * 46}h20v26h-20z" fill="${(id + place + floor + left) % 3 ? "#FFE9B0" : "#4A4358"}"/>`,
      ),
    );
    return `<path d="M${x} ${y}l41-34 41 34v${height}h-82z" fill="${pick(walls, place)}"/>${windows.flat().join("")}`;
  });
  // Houses come last to cover the sky and the circle, whose centre moves between 90 and 309 with
  // the id.
  return `<svg xmlns="http://www.w3.org/2000/svg" width="400" height="320" viewBox="0 0 400 320"><path d="M0 0h400v320H0z" fill="${pick(skies, 0)}"/><circle cx="${90 + ((id * 53) % 220)}" cy="56" r="22" fill="#FFF3D0"/>${houses.join("")}</svg>`;
}
