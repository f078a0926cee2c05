/*
 * Offers the site's periods for a betting block, with a password where the partner requires one. A
 * choice first goes through `askToExclude`, and only the callback given to it sends the request
 * through the exclusion controller.
 */
import { partnerConfig } from "@/core/backend/PartnerConfig";
import { siteConfig } from "@/core/config/siteConfig";
import { useController } from "@/core/state/useController";
import { askToExclude } from "../exclusion/askToExclude";
import { PeriodExclusion } from "../exclusion/components/PeriodExclusion";
import { SelfExclusionController } from "../exclusion/SelfExclusionController";

/** Blocks betting for a chosen time. The player stays logged in. */
export function BettingBlockPage() {
  const controller = useController(SelfExclusionController);
  // `as const` keeps the literal types, which would otherwise widen to string and boolean.
  const block = { kind: "bettingBlock", logout: false } as const;
  return (
    <PeriodExclusion
      kind="bettingBlock"
      periods={siteConfig().options.userProfileSettings.bettingBlock.options.periods}
      needsPassword={partnerConfig().requirePasswordForSelfExclusion}
      onChosen={(period, password) =>
        askToExclude("bettingBlock", period, () =>
          controller.requestExclusion(period, { ...block, password }),
        )
      }
    />
  );
}
