/*
 * Offers the site's breaks, with a password where the partner requires one. After `askToExclude`,
 * the proof service takes the break with the chosen period and password.
 */
import { partnerConfig } from "@/core/backend/PartnerConfig";
import { limitValues } from "@/core/brand/limitValues";
import { siteConfig } from "@/core/config/siteConfig";
import { useController } from "@/core/state/useController";
import { askToExclude } from "../exclusion/askToExclude";
import { PeriodExclusion } from "../exclusion/components/PeriodExclusion";
import { readTypedPeriods } from "../exclusion/ExclusionPeriod";
import { ExclusionProofService } from "../exclusion/ExclusionProofService";

/** Excludes the player from the whole site for a chosen time. */
export function TimeOutPage() {
  const exclusions = useController(ExclusionProofService);
  const { options } = siteConfig().options.userProfileSettings.timeOut;
  // Typed options carry an exclusion type for each period, plain ones only a length. The brand's
  // setting decides which of the two shapes is read.
  return (
    <PeriodExclusion
      kind="timeOut"
      periods={
        limitValues.timeOutExclusionTypeOptions ? readTypedPeriods(options) : options.periods
      }
      needsPassword={partnerConfig().requirePasswordForSelfExclusion}
      onChosen={(period, password) =>
        askToExclude("timeOut", period, () => exclusions.takeBreak(period, password))
      }
    />
  );
}
