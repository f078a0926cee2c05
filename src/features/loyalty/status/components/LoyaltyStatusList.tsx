/*
 * Lists the levels in the order given, each with its monthly threshold, and marks the player's
 * own. The levels come from the parent and the current one from the controller.
 */
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { ListRow } from "@/ui_kit/rows/ListRow";
import { SectionHeader } from "@/ui_kit/rows/SectionHeader";
import { AppText } from "@/ui_kit/text/AppText";
import { LevelPicture } from "../../components/LevelPicture";
import { formatPoints } from "../../formatPoints";
import { LoyaltyController } from "../../LoyaltyController";
import type { LoyaltyStatusLevel } from "../../LoyaltyStatusLevel";

/** All levels, and how many points a month each takes. */
export function LoyaltyStatusList({ levels }: { readonly levels: readonly LoyaltyStatusLevel[] }) {
  const current = useController(LoyaltyController, (it) => it.currentLevel);
  return (
    <>
      <SectionHeader
        title={translate("LOYALTY_PROGRAM.STATUS")}
        count={translate("LOYALTY_PROGRAM.POINTS_A_MONTH")}
      />
      {levels.map((level) => {
        // Compares by identity, so `levels` has to hold the very object that the controller gives
        // as currentLevel; an equal copy would leave the row unmarked. With no current level, no
        // row is marked.
        const isOwn = level === current;
        // Used for both the title and the threshold, while the check mark shows the own level
        // without relying on colour.
        const color = isOwn ? "accentText" : "textPrimary";
        return (
          <ListRow
            key={level.id}
            title={translate(level.title)}
            color={color}
            leading={<LevelPicture level={level} size={32} />}
          >
            {isOwn && <AppIcon name="check" size={20} color="accentIcon" />}
            <AppText weight={600} color={color}>{`${formatPoints(level.minPoint)}+`}</AppText>
          </ListRow>
        );
      })}
    </>
  );
}
