import { frameValues } from "@/core/brand/frameValues";
import { buildSettings } from "@/core/config/buildSettings";
import { translate } from "@/core/localization/translate";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { DutyBanner } from "@/ui_kit/rows/DutyBanner";

/** Stands above all else, where the law wants every page to warn of the risks. */
export const InformationBanner = () =>
  frameValues.informsPlayers && (
    <DutyBanner
      text={translate("TOP.PLAYER_INFORMATION")}
      url={buildSettings.playerInformationUrl}
    />
  );

/** Stands below the bar, where every page has to name who watches over the games. */
export const RegulatorBanner = () =>
  frameValues.showsRegulator && (
    <DutyBanner
      text={translate("APP_BAR_INFO_BANNER.TEXT")}
      url={buildSettings.regulatorRegisterUrl}
      mark={<AppIcon name="shield" size={24} color="iconSecondary" />}
    />
  );
