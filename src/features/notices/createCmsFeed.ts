import type { Json } from "@/core/backend/protocol";
import type { Kind } from "@/core/config/kinds";
import { cmsList } from "@/core/content/cmsKinds";
import { fetchCmsList } from "@/core/content/fetchCmsList";
import { KeptResponse } from "@/core/http/KeptResponse";
import type { Preferences } from "@/core/platform/Preferences";

/**
 * A list that the site's editors keep. With a store, it starts with what the last run has loaded, so
 * that nothing has to make room later.
 */
export function createCmsFeed<Item>(
  address: () => string,
  readItem: Kind<Item>,
  store?: { readonly preferences: Preferences; readonly key: string },
): KeptResponse<readonly Item[]> {
  const read = (found: Json | undefined) => cmsList(readItem)(found, "data");
  const fetch = async (signal: AbortSignal) => {
    const data = await fetchCmsList(address(), signal, true);
    store?.preferences.saveMap(store.key, { data });
    return read(data);
  };
  return new KeptResponse(fetch, read(store?.preferences.readMap(store.key).data), "site's news");
}
