import { HttpResource } from "@/core/http/HttpResource";
import type { CasinoLobby } from "@/core/navigation/pages";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { CasinoCatalog } from "../catalog/CasinoCatalog";
import { type CasinoProvider, readCasinoProviders } from "./CasinoProvider";

/** The providers of a lobby's games, and which ones the player has picked. */
export class CasinoProvidersController extends ChangeNotifier {
  readonly providers: HttpResource<readonly CasinoProvider[]>;
  /** Names, in the order in which they were picked. */
  picked: readonly string[] = [];

  constructor(lobby: CasinoLobby, catalog: CasinoCatalog) {
    super();
    const fetch = async (signal: AbortSignal) =>
      readCasinoProviders(await catalog.fetchList(lobby, "providers", signal));
    this.providers = new HttpResource(fetch, [], "casino providers");
    this.include(this.providers);
  }

  readonly pick = (names: readonly string[]) => {
    this.picked = names;
    this.notify();
  };

  toggle(name: string) {
    const others = this.picked.filter((picked) => picked !== name);
    this.pick(others.length < this.picked.length ? others : [...others, name]);
  }
}
