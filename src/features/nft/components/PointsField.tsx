/*
 * Shows the amount field with a text for each bound and marks the one that the typed value breaks.
 */
import { translate } from "@/core/localization/translate";
import { findBrokenBound } from "@/ui_kit/fields/findBrokenBound";
import { PlainAmountField } from "@/ui_kit/fields/PlainAmountField";
import { payoutBounds } from "../payoutBounds";

interface Props {
  readonly value: string;
  readonly onChanged: (text: string) => void;
}

/**
 * The keys have to equal those of payoutBounds, as describe() looks up both with the same word:
 * "maximum" gives AMOUNT_ERROR with "200" as its points.
 */
const boundTexts = { minimum: "AMOUNT_ERROR_MIN", maximum: "AMOUNT_ERROR" };

/** How many points are paid out. */
export function PointsField({ value, onChanged }: Props) {
  // An empty field breaks no bound, so nothing is marked before typing.
  const broken = value === "" ? undefined : findBrokenBound(value, payoutBounds);
  const describe = (bound: keyof typeof boundTexts) => ({
    text: translate(`NFT_REWARDS.WITHDRAWAL_PAGE.${boundTexts[bound]}`, {
      points: `${payoutBounds[bound]}`,
    }),
    isBroken: bound === broken,
  });
  return (
    <PlainAmountField
      label={translate("NFT_REWARDS.WITHDRAWAL_PAGE.AMOUNT")}
      value={value}
      onChanged={onChanged}
      minimum={describe("minimum")}
      maximum={describe("maximum")}
    />
  );
}
