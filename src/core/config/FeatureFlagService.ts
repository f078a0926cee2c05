import { reportError } from "@/core/diagnostics/reportError";
import { mainTabs } from "@/core/navigation/MainTabsService";
import { type FlagReader, setFlagReader } from "./featureSwitch";
import {
  setSiteConfig,
  setSiteConfigJson,
  siteConfig,
  siteConfigJson,
  withBaseHost,
} from "./siteConfig";

/** What the rules for a flag may look at. */
export type FlagAttributes = Readonly<Record<string, string | number | undefined>>;

/** Gets the flags that the outside service has for somebody like this. */
export type LoadFlags = (
  clientKey: string,
  hostUrl: string,
  attributes: FlagAttributes,
) => Promise<FlagReader>;

/** The remote flags, which can turn switches of the site configuration off for some players. */
export class FeatureFlagService {
  /** Whose flags hold, or are on their way. */
  private wanted?: FlagAttributes;

  constructor(private readonly loadFlags: LoadFlags) {}

  /** Never fails: without flags, the switches are as the document has them. */
  async start(clientKey: string, hostUrl: string, attributes: FlagAttributes) {
    this.wanted = attributes;
    try {
      const readFlag = await this.loadFlags(clientKey, hostUrl, attributes);
      if (this.wanted === attributes) apply(readFlag);
    } catch (error) {
      reportError(error, "feature flags");
    }
  }

  /** The player has left, and with them what was switched off for them. */
  forget() {
    if (!this.wanted) return;
    this.wanted = undefined;
    apply();
  }
}

function apply(readFlag?: FlagReader) {
  setFlagReader(readFlag);
  const { baseUrl } = siteConfig().partner;
  setSiteConfigJson(siteConfigJson());
  // Start-up has found out where the site is by now; the document doesn't know.
  setSiteConfig(withBaseHost(baseUrl));
  mainTabs.initPages(true);
}
