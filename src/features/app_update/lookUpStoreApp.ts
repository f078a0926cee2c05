import type { Json } from "@/core/backend/protocol";
import { siteConfig } from "@/core/config/siteConfig";
import { httpGetJson } from "@/core/http/httpGetJson";
import { isSecureAddress } from "@/core/links/isSecureAddress";
import { at, list, object, text } from "@/core/parsing/schemas";
import { appId } from "@/core/platform/appId";

/** The app as Apple's store offers it. */
export interface StoreApp {
  readonly version: string;
  /** The URL of the app's page in the store. */
  readonly page?: string;
}

const readAnswer = object({
  results: list({ version: text(), page: at("trackViewUrl", text()) }),
});

/**
 * Asks the store of the site's region. If the store doesn't have the app, returns version 0.0.0: nothing
 * newer.
 */
export async function lookUpStoreApp(service: string): Promise<StoreApp> {
  const { appStoreRegion } = siteConfig().platforms.ios;
  const address = [service, appStoreRegion, "lookup"].filter(Boolean).join("/");
  const { data } = await httpGetJson(address, { query: { bundleId: appId } });
  const [found] = readAnswer(data as Json, "").results;
  const [version = "0.0.0"] = /\d+\.\d+(?:\.\d+)?/.exec(found?.version ?? "") ?? [];
  return { version, page: found && isSecureAddress(found.page) ? found.page : undefined };
}
