import { accountValues } from "@/core/brand/accountValues";
import type { UserSessionController } from "@/features/auth/UserSessionController";
import { buildPersonalInfoRows } from "./buildPersonalInfoRows";
import { isMissing } from "./PersonalInfoRow";

type Session = Pick<UserSessionController, "profile" | "clientInfo" | "childRegions">;

/** Where brands are strict: whether players still have to tell something about themselves. */
export const isPersonalInfoIncomplete = (session: Session): boolean =>
  accountValues.strictIdentityData &&
  buildPersonalInfoRows({
    profile: session.profile,
    info: session.clientInfo,
    regions: session.childRegions,
  }).some(isMissing);
