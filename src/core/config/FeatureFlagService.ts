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

/** Data about the player and the app, on which the flag service's rules can depend. */
export type FlagAttributes = Readonly<Record<string, string | number | undefined>>;

/** Loads the flags of a player with these attributes from the flag service. */
export type LoadFlags = (
  clientKey: string,
  hostUrl: string,
  attributes: FlagAttributes,
) => Promise<FlagReader>;

/** The remote flags, which can turn switches of the site configuration off for some players. */
export class FeatureFlagService {
  /** The attributes whose flags apply, or are being loaded. */
  private wanted?: FlagAttributes;

  constructor(private readonly loadFlags: LoadFlags) {}

  /** Never fails: without flags, the switches are as the site configuration has them. */
  async start(clientKey: string, hostUrl: string, attributes: FlagAttributes) {
    this.wanted = attributes;
    try {
      const readFlag = await this.loadFlags(clientKey, hostUrl, attributes);
      if (this.wanted === attributes) apply(readFlag);
    } catch (error) {
      reportError(error, "feature flags");
    }
  }

  /** Called on logout: drops the player's flags, so that features they had switched off are back. */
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
  // Parsing resets the host that start-up has resolved, so set it again.
  setSiteConfig(withBaseHost(baseUrl));
  mainTabs.initPages(true);
}
