/*
 * Shows either the policy text alone or a form with periods for self-exclusion. A chosen period
 * takes one of two ways: where an SMS code is needed, the proof service handles it; elsewhere
 * `askToExclude` comes first and the controller then sends the request with the password.
 */
import { partnerConfig } from "@/core/backend/PartnerConfig";
import { limitValues } from "@/core/brand/limitValues";
import { siteConfig } from "@/core/config/siteConfig";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { ProtectionPage } from "@/features/auth/components/ProtectionPage";
import { askToExclude } from "../exclusion/askToExclude";
import { PeriodExclusion } from "../exclusion/components/PeriodExclusion";
import { type ExclusionPeriod, isWholeDays } from "../exclusion/ExclusionPeriod";
import { ExclusionProofService, needsExclusionCode } from "../exclusion/ExclusionProofService";
import { exclusionTexts } from "../exclusion/exclusionTexts";
import { SelfExclusionController } from "../exclusion/SelfExclusionController";

const { title, text } = exclusionTexts.selfExclusion;

/** Excludes the player for a long time or for good. It can't be ended early. */
export const SelfExclusionPage = () =>
  limitValues.policyOnlySelfExclusionPage ? (
    <ProtectionPage title={translate(title)} text={translate(text)} />
  ) : (
    <SelfExclusion />
  );

/**
 * A component of its own, so that its hooks don't run where only the policy is shown.
 */
function SelfExclusion() {
  const controller = useController(SelfExclusionController);
  const proofs = useController(ExclusionProofService);
  const { periods, custom } = siteConfig().options.userProfileSettings.selfExclusion.options;
  const needsCode = needsExclusionCode();
  const exclude = (period: ExclusionPeriod, password: string) => {
    if (needsCode) return proofs.requestSelfExclusionSmsCode(period);
    const kind = "selfExclusion";
    askToExclude(kind, period, () => controller.requestExclusion(period, { kind, password }));
  };
  // With a code, periods that aren't whole days, such as 36 hours, are left out, and no password
  // is asked for because the code is the proof.
  return (
    <PeriodExclusion
      kind="selfExclusion"
      periods={needsCode ? periods.filter(isWholeDays) : periods}
      takesDays={custom}
      needsPassword={partnerConfig().requirePasswordForSelfExclusion && !needsCode}
      waitsForPassword
      onChosen={exclude}
    />
  );
}
