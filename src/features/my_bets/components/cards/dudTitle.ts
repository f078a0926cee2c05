import type { DudRecord } from "@/core/bets/DudRecord";
import { dudTypeLabel } from "@/core/bets/dudTypeLabel";
import { dudTypes } from "@/core/bets/dudTypes";
import { translate } from "@/core/localization/translate";
import { containsDudBuilderSelection } from "./DudMarks";

/**
 * The title of the bet's card. For the backend, outcomes of one game with a combined price are a single.
 */
export const dudTitle = (bet: DudRecord): string =>
  bet.type === dudTypes.single.code && containsDudBuilderSelection(bet)
    ? translate(dudTypes.dudBuilder.title)
    : dudTypeLabel(bet);
