import { brandValues } from "@/core/brand/brandValues";
import { siteConfig } from "@/core/config/siteConfig";
import { at, boolean, type Infer, integer } from "@/core/parsing/schemas";

export const verificationFields = {
  isResident: boolean(),
  isVerified: boolean(),
  activeStep: integer(),
  activeStepState: integer(),
  depositCount: integer(-1),
  isEkengVerified: boolean(), // by the national identity service
  isTwoFactorEnabled: at("is_two_factor_authentication_enabled", boolean()),
  isEmailVerified: boolean(),
  isPhoneVerified: boolean(),
};

type Fields = Infer<typeof verificationFields>;

/** How far the player's identity is verified, and which step waits for them. */
export interface UserVerificationInfo extends Fields {
  readonly identityDocumentsRequested: boolean;
  readonly isFirstDepositTermsPending: boolean;
  readonly isVideoIdentityPending: boolean;
  /** Whether the verification step that this site requires is pending. */
  readonly verificationStepFlag: boolean;
}

/** The backend's codes for an unfinished step. */
const openStates = [0, 3, 5, 7];

/** Derives the pending steps. Call it after each change of the fields. */
export function withPendingSteps(info: Fields): UserVerificationInfo {
  const { activeStep, activeStepState, isVerified, isEkengVerified } = info;
  const isDone = isVerified && (isEkengVerified || !brandValues.needsNationalIdentityCheck);
  const siteStep = siteConfig().features.kycVerificationCodes.activeStep;
  return {
    ...info,
    identityDocumentsRequested: activeStep === 27 && activeStepState === 5,
    isFirstDepositTermsPending: activeStep === 21 && activeStepState === 5,
    isVideoIdentityPending:
      activeStep === 46 && brandValues.videoIdentityPendingStates.includes(activeStepState),
    verificationStepFlag:
      activeStep === siteStep && !isDone && openStates.includes(activeStepState),
  };
}
