/*
 * Translates a card's problems into the texts that go with its stake field.
 */
import { translate } from "@/core/localization/translate";
import type { DudCard, Problem } from "../../cards/DudCard";
import { stakeFieldHint } from "../../cards/stakeFieldHint";

export const translateProblem = ({ key, arguments: given }: Problem): string =>
  translate(key, given);

/**
 * More digits can still cure these: a 5 may be on its way to 50. describeStake marks them as
 * isUnfinished.
 */
const tooLow = ["COUPON.VALIDATION.MIN_DUD_ERROR", "COUPON.VALIDATION.MIN_SUB_DUD_ERROR"];

/** Hint, error and value of the stake field. */
export const describeStake = (card: DudCard) => {
  const { stake, stakeProblem: problem } = card;
  return {
    hint: translateProblem(stakeFieldHint(card)),
    value: stake,
    error: problem && translateProblem(problem),
    discreetError: problem?.discreetKey && translate(problem.discreetKey),
    isUnfinished: problem !== undefined && tooLow.includes(problem.key),
  };
};
