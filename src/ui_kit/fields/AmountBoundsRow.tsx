import { formatMoney } from "@/core/formats/formatMoney";
import { readAmount } from "@/core/formats/readAmount";
import { translate } from "@/core/localization/translate";
import { FieldBounds } from "./FieldBounds";
import type { AmountBounds } from "./findBrokenBound";

export interface AmountBoundTexts {
  /** Explains the error, in place of the bound that the amount breaks. */
  readonly errorText?: string;
  /** Replaces the default text of a bound while it isn't broken. */
  readonly minimumText?: string;
  readonly maximumText?: string;
  readonly minimumTestID?: string;
  readonly maximumTestID?: string;
}

interface Props extends AmountBounds, AmountBoundTexts {
  /** The bound that the amount breaks. It turns red, or `errorText` replaces it. */
  readonly broken?: keyof AmountBounds;
}

const boundTexts = { minimum: "AMOUNT.MINIMUM", maximum: "AMOUNT.MAXIMUM" };

/** The minimum and maximum of an amount, shown below its input. */
export function AmountBoundsRow(props: Props) {
  const { minimum, maximum, broken } = props;
  const describe = (bound: keyof AmountBounds) => {
    const isBroken = bound === broken;
    const amount = props[bound];
    const ownText = isBroken ? props.errorText : props[`${bound}Text`];
    if (amount === undefined && (isBroken || !ownText)) return undefined;
    return {
      text: ownText || translate(boundTexts[bound], { amount: formatMoney(amount) }),
      isBroken,
      testID: props[`${bound}TestID`],
    };
  };
  // If the maximum is below the minimum, nothing can be paid: show only one of them, not "Min. 10, Max.
  // 0".
  const isPayable = !readAmount(maximum)?.lt(readAmount(minimum) ?? 0);
  if (!isPayable) return <FieldBounds minimum={describe(broken ?? "minimum")} />;
  return <FieldBounds minimum={describe("minimum")} maximum={describe("maximum")} />;
}
