import { translate } from "@/core/localization/translate";
import type { GameFields } from "@/core/sport/GameModel";
import { AppText } from "@/ui_kit/text/AppText";
import { GameTimeLine } from "./GameTimeLine";

/** The time, with the title of the column of totals below. */
export const TotalLine = ({ game }: { readonly game: GameFields }) => (
  <GameTimeLine game={game}>
    <AppText size="small" weight={600} color="textSecondary">
      {translate("GAME_VIEW.TOTAL")}
    </AppText>
  </GameTimeLine>
);
