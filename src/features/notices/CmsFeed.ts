import type { LoadStatus } from "@/core/backend/LoadStatus";
import type { Json } from "@/core/backend/protocol";
import type { Kind } from "@/core/config/kinds";
import { cmsList } from "@/core/content/cmsKinds";
import { fetchCmsList } from "@/core/content/fetchCmsList";
import { log } from "@/core/diagnostics/log";
import type { Preferences } from "@/core/platform/Preferences";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";

/** A list that the site's editors keep. What is there stays while it loads anew, or fails to. */
export class CmsFeed<Item> extends ChangeNotifier {
  items: readonly Item[] = [];
  status: LoadStatus = "init";
  private store?: { readonly preferences: Preferences; readonly key: string };

  constructor(
    private readonly address: () => string,
    private readonly read: Kind<Item>,
  ) {
    super();
  }

  /** From the start it holds what the last run has loaded, so that nothing has to make room later. */
  keepIn(preferences: Preferences, key: string) {
    this.store = { preferences, key };
    this.items = this.readAll(preferences.readMap(key).data);
  }

  /** A newer request makes the answer to that before it worthless. */
  load() {
    const request = new AbortController();
    const { signal } = request;
    this.own(() => request.abort(), "load");
    this.setStatus("loading");
    this.fetch(signal).then(
      (items) => {
        if (signal.aborted) return;
        this.items = items;
        this.setStatus("loaded");
      },
      (error) => {
        if (signal.aborted) return;
        log("cms", `No news: ${error}`);
        this.setStatus("error");
      },
    );
  }

  private async fetch(signal: AbortSignal) {
    const data = await fetchCmsList(this.address(), signal, true);
    this.store?.preferences.saveMap(this.store.key, { data });
    return this.readAll(data);
  }

  private readAll(found: Json | undefined) {
    return cmsList(this.read)(found, "data");
  }

  private setStatus(status: LoadStatus) {
    this.status = status;
    this.notify();
  }
}
