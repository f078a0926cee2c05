import { accountValues } from "@/core/brand/accountValues";
import type { UserSessionController } from "@/features/auth/UserSessionController";
import { buildPersonalInfoRows } from "./buildPersonalInfoRows";
import { isMissing } from "./PersonalInfoRow";

type Session = Pick<UserSessionController, "profile" | "clientInfo" | "childRegions">;

/** For brands with strict rules: whether the player still has to fill in some personal data. */
export const isPersonalInfoIncomplete = (session: Session): boolean =>
  accountValues.strictIdentityData &&
  buildPersonalInfoRows({
    profile: session.profile,
    info: session.clientInfo,
    regions: session.childRegions,
  }).some(isMissing);
