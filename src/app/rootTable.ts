import { CmsSettingsService } from "@/core/content/CmsSettingsService";
import { ThemeController } from "@/core/theme/ThemeController";
import { ConnectivityWatcher } from "@/features/auth/ConnectivityWatcher";
import { SmsController } from "@/features/auth/codes/SmsController";
import { TwoFactorController } from "@/features/auth/codes/TwoFactorController";
import { PasscodeController } from "@/features/auth/passcode/PasscodeController";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { BetslipController } from "@/features/betslip/BetslipController";
import { PermissibleOddsController } from "@/features/settings/PermissibleOddsController";
import { UserSettingsController } from "@/features/settings/UserSettingsController";
import { LiveSportsController } from "@/features/sport/lists/LiveSportsController";
import { PrematchSportsController } from "@/features/sport/lists/PrematchSportsController";
import { SportFilterController } from "@/features/sport/lists/SportFilterController";
import { LiteModeController } from "@/shell/drawer/LiteModeController";
import { SocialLinksController } from "@/shell/drawer/SocialLinksController";
import { IncognitoController } from "@/shell/IncognitoController";
import { NlRegistrationLinkService } from "@/shell/NlRegistrationLinkService";
import { PostInitialization } from "@/shell/startup/PostInitialization";
import { type RootRow, row } from "./RootControllers";

/** Every controller that lives as long as the app. Eager ones start in this order. */
export const rootTable: readonly RootRow[] = [
  row({ type: UserSessionController, when: "eager" }),
  row({ type: PasscodeController, when: "eager" }),
  row({ type: UserSettingsController, when: "eager" }),
  row({
    type: PermissibleOddsController,
    when: "eager",
    follows: [UserSettingsController],
    update: (odds, find) => odds.setOddsFormat(find(UserSettingsController).settings.oddsFormat),
  }),
  row({ type: ConnectivityWatcher, when: "eager" }),
  row({ type: ThemeController, when: "eager" }),
  row({ type: SmsController, when: "lazy" }),
  row({ type: TwoFactorController, when: "lazy" }),
  row({ type: SportFilterController, when: "lazy" }),
  row({ type: LiveSportsController, name: "sport", when: "lazy" }),
  row({ type: LiveSportsController, name: "eSport", when: "lazy" }),
  row({ type: PrematchSportsController, name: "sport", when: "eager" }),
  row({ type: PrematchSportsController, name: "eSport", when: "lazy" }),
  row({ type: BetslipController, when: "lazy" }),
  row({ type: CmsSettingsService, when: "lazy" }),
  row({ type: IncognitoController, when: "eager" }),
  row({ type: LiteModeController, when: "lazy" }),
  row({ type: SocialLinksController, when: "lazy" }),
  row({ type: PostInitialization, when: "lazy" }),
  row({ type: NlRegistrationLinkService, when: "eager" }),
];
