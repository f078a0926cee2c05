import { translate } from "@/core/localization/translate";
import type { DudCard, Problem } from "../../cards/DudCard";

export const translateProblem = ({ key, arguments: given }: Problem): string =>
  translate(key, given);

const tooLow = ["COUPON.VALIDATION.MIN_DUD_ERROR", "COUPON.VALIDATION.MIN_SUB_DUD_ERROR"];

/** Whether more digits would do: whoever types 50 is at 5 first. */
export const isStakeUnfinished = ({ stakeProblem }: DudCard): boolean =>
  stakeProblem !== undefined && tooLow.includes(stakeProblem.key);
