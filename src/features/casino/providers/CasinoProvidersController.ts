import type { LoadStatus } from "@/core/backend/LoadStatus";
import { log } from "@/core/diagnostics/log";
import type { CasinoLobby } from "@/core/navigation/pages";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { CasinoCatalog } from "../catalog/CasinoCatalog";
import { type CasinoProvider, readCasinoProviders } from "./CasinoProvider";

/** The providers of a half of the casino, and those that the player picks. */
export class CasinoProvidersController extends ChangeNotifier {
  providers: readonly CasinoProvider[] = [];
  status: LoadStatus = "init";
  /** By their names, in the order in which they were picked. */
  picked: readonly string[] = [];

  constructor(
    private readonly lobby: CasinoLobby,
    private readonly catalog: CasinoCatalog,
  ) {
    super();
  }

  /** What is there stays there meanwhile, and if it fails. */
  readonly load = async () => {
    const request = new AbortController();
    const end = this.own(() => request.abort(), "request");
    this.status = "loading";
    this.notify();
    try {
      const found = await this.catalog.fetchList(this.lobby, "providers", request.signal);
      if (request.signal.aborted) return;
      this.providers = readCasinoProviders(found);
      this.status = "loaded";
    } catch (error) {
      if (request.signal.aborted) return;
      log("casino", `The providers didn't load: ${error}`);
      this.status = "error";
    }
    end();
    this.notify();
  };

  readonly pick = (names: readonly string[]) => {
    this.picked = names;
    this.notify();
  };

  toggle(name: string) {
    const others = this.picked.filter((picked) => picked !== name);
    this.pick(others.length < this.picked.length ? others : [...others, name]);
  }
}
