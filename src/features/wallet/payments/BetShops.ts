import type { Backend } from "@/core/backend/Backend";
import { isMap } from "@/core/backend/isMap";
import { listOf } from "@/core/backend/listOf";
import type { JsonMap } from "@/core/backend/protocol";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";

/** A shop where money is paid over the counter. */
export interface DudShopOffice {
  readonly id: string;
  readonly address: string;
}

const request = { command: "get_dud_shops", params: {}, rid: "GET_DUD_SHOPS" };

/** The shops of the player's city, by address. */
export class BetShops extends ChangeNotifier {
  shops: readonly DudShopOffice[] = [];

  constructor(private readonly backend: Backend) {
    super();
  }

  load() {
    this.own(
      this.backend.ask(request, (outcome) => {
        const shops = outcome.status === "answered" && readShops(outcome.answer.data);
        if (!shops) return;
        this.shops = shops;
        this.notify();
      }),
      "load",
    );
  }

  /** The next player may live in another city. */
  clear() {
    this.own(() => undefined, "load");
    this.shops = [];
    this.notify();
  }
}

/** Nothing where the answer names none: then those known stay. */
function readShops({ result }: JsonMap): readonly DudShopOffice[] | undefined {
  const cities = isMap(result) ? result.cities : undefined;
  const [city] = listOf(cities);
  if (!isMap(city) || !Array.isArray(city.betshops)) return undefined;
  return city.betshops
    .filter(isMap)
    .map(({ id, address }) => ({ id: String(id ?? ""), address: String(address ?? "") }))
    .sort(compareDudShops);
}

export function compareDudShops(a: DudShopOffice, b: DudShopOffice): number {
  const [first, second] = [a.address.toLowerCase(), b.address.toLowerCase()];
  if (first === second) return 0;
  return first < second ? -1 : 1;
}
