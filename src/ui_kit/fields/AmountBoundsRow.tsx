import { formatMoney } from "@/core/formats/formatMoney";
import { readAmount } from "@/core/formats/readAmount";
import { translate } from "@/core/localization/translate";
import { FieldBounds } from "./FieldBounds";
import type { AmountBounds } from "./findBrokenBound";

export interface AmountBoundTexts {
  /** Why a bound is where it is: said in the place of the broken one. */
  readonly errorText?: string;
  /** What else stands in its place while it isn't broken. */
  readonly minimumText?: string;
  readonly maximumText?: string;
  readonly minimumTestID?: string;
  readonly maximumTestID?: string;
}

interface Props extends AmountBounds, AmountBoundTexts {
  /** It turns red: no other error appears. */
  readonly broken?: keyof AmountBounds;
}

const boundTexts = { minimum: "AMOUNT.MINIMUM", maximum: "AMOUNT.MAXIMUM" };

/** What an amount lies between, below whatever it's entered with. */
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
  // "Min. 10, Max. 0": where nothing can be paid, one of them says so.
  const isPayable = !readAmount(maximum)?.lt(readAmount(minimum) ?? 0);
  if (!isPayable) return <FieldBounds minimum={describe(broken ?? "minimum")} />;
  return <FieldBounds minimum={describe("minimum")} maximum={describe("maximum")} />;
}
