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

/**
 * Loads the flags of a player with these attributes from the flag service. `isRepeated`: they have been
 * asked for before, and haven't come.
 */
export type LoadFlags = (
  clientKey: string,
  hostUrl: string,
  attributes: FlagAttributes,
  isRepeated: boolean,
) => Promise<FlagReader>;

/**
 * In ms after the first request for a player's flags. If none have come by then, they don't end a game that
 * is open.
 */
const usualWait = 10_000;

/** The remote flags, which can turn switches of the site configuration off for some players. */
export class FeatureFlagService {
  /** The attributes whose flags apply, or are being loaded. */
  private wanted?: FlagAttributes;
  /** When the flags of this player were first asked for. */
  private startedAt?: number;
  /** Whether this player's flags have come. */
  isLoaded = false;
  /** Whether they took so long that the player may be in the middle of a game. */
  private areLate = false;

  constructor(private readonly loadFlags: LoadFlags) {}

  /** Never fails: without flags, the switches are as the site configuration has them. */
  async start(clientKey: string, hostUrl: string, attributes: FlagAttributes, isRepeated = false) {
    this.wanted = attributes;
    this.startedAt ??= Date.now();
    try {
      const readFlag = await this.loadFlags(clientKey, hostUrl, attributes, isRepeated);
      if (this.wanted !== attributes) return;
      if (!this.isLoaded) this.areLate = Date.now() - this.startedAt > usualWait;
      this.isLoaded = true;
      apply(readFlag, this.areLate);
    } catch (error) {
      if (!isRepeated) reportError(error, "feature flags");
    }
  }

  /** Called on logout: drops the player's flags, so that features they had switched off are back. */
  forget() {
    if (!this.wanted) return;
    this.wanted = undefined;
    this.startedAt = undefined;
    this.isLoaded = false;
    apply();
  }
}

function apply(readFlag?: FlagReader, areLate = false) {
  setFlagReader(readFlag, areLate);
  const { baseUrl } = siteConfig().partner;
  setSiteConfigJson(siteConfigJson());
  // Parsing resets the host that start-up has resolved, so set it again.
  setSiteConfig(withBaseHost(baseUrl));
  mainTabs.initPages(true);
}
