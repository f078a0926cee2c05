/*
 * Offers a button that opens a game's statistics, and the check whether a game has any. The button
 * doesn't run the check itself, so whoever renders it has to call `hasStatistics` first.
 */
import { siteConfig } from "@/core/config/siteConfig";
import { translate } from "@/core/localization/translate";
import type { GameFields } from "@/core/sport/GameModel";
import type { ColorRole } from "@/core/theme/colorRoles";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { openGameStatistics } from "../event/openGameStatistics";

/**
 * Both the game and the site's configuration must allow it.
 */
export const hasStatistics = ({ isStatAvailable }: GameFields): boolean =>
  isStatAvailable && siteConfig().features.statistics.enabled;

interface Props {
  readonly gameId: number;
  readonly color?: ColorRole;
}

export const StatisticsButton = ({ gameId, color }: Props) => (
  <CustomTapArea
    label={translate("STATISTIC.TITLE")}
    hitSlop={12}
    onTap={() => openGameStatistics(gameId)}
  >
    <AppIcon name="statistics" size={20} color={color} />
  </CustomTapArea>
);
