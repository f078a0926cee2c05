import type { DudRecord } from "@/core/bets/DudRecord";
import { dudTypeLabel } from "@/core/bets/dudTypeLabel";
import { dudTypes } from "@/core/bets/dudTypes";
import { translate } from "@/core/localization/translate";
import { containsDudBuilderSelection } from "./DudMarks";

/** What the player calls the bet. Outcomes that were combined into one price are a single to the backend. */
export const dudTitle = (bet: DudRecord): string =>
  bet.type === dudTypes.single.code && containsDudBuilderSelection(bet)
    ? translate(dudTypes.dudBuilder.title)
    : dudTypeLabel(bet);
