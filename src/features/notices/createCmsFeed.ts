import type { Json } from "@/core/backend/protocol";
import { cmsList } from "@/core/content/cmsSchemas";
import { fetchCmsList } from "@/core/content/fetchCmsList";
import { HttpResource } from "@/core/http/HttpResource";
import { reconnects } from "@/core/http/reconnects";
import type { Schema } from "@/core/parsing/schemas";
import type { Preferences } from "@/core/platform/Preferences";
import { onNewCountry } from "@/core/session/geo";

class CmsFeed<Item> extends HttpResource<readonly Item[]> {
  /** The address of the last load. It contains the language, and the country where that matters. */
  private from: string;

  constructor(
    private readonly address: () => string,
    fetch: (signal: AbortSignal) => Promise<readonly Item[]>,
    last: readonly Item[],
  ) {
    super(fetch, last, "site's news");
    this.from = address();
    // A new language closes the connection. After the reconnect, the content is loaded in the new
    // language.
    this.own(reconnects.addListener(() => this.followAddress()));
    this.own(onNewCountry(() => this.followAddress()));
  }

  private followAddress() {
    if (this.from === this.address()) return;
    this.from = this.address();
    if (this.status !== "init") this.load();
  }
}

/**
 * Loads a list that the site's editors maintain. With a `store`, it starts with the content stored when
 * the app last ran, so that the layout doesn't shift when the new content arrives.
 */
export function createCmsFeed<Item>(
  address: () => string,
  readItem: Schema<Item>,
  store?: { readonly preferences: Preferences; readonly key: string },
): HttpResource<readonly Item[]> {
  const read = (raw: Json | undefined) => cmsList(readItem)(raw, "data");
  const fetch = async (signal: AbortSignal) => {
    const data = await fetchCmsList(address(), signal, true);
    store?.preferences.saveObject(store.key, { data });
    return read(data);
  };
  return new CmsFeed(address, fetch, read(store?.preferences.readObject(store.key).data));
}
