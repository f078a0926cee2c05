import { formatMoney } from "@/core/formats/formatMoney";
import { type Amount, readAmount } from "@/core/formats/readAmount";
import { translate } from "@/core/localization/translate";
import { FieldBounds } from "./FieldBounds";
import type { AmountBounds } from "./findBrokenBound";

interface Props extends AmountBounds {
  /** It turns red: no other error appears. */
  readonly broken?: keyof AmountBounds;
  /** Why a bound is where it is: said in the place of the broken one. */
  readonly errorText?: string;
  readonly minimumTestID?: string;
  readonly maximumTestID?: string;
}

const boundTexts = { minimum: "AMOUNT.MINIMUM", maximum: "AMOUNT.MAXIMUM" };

/** What an amount lies between, below whatever it's entered with. */
export function AmountBoundsRow(props: Props) {
  const { minimum, maximum, broken, errorText } = props;
  // "Min. 10, Max. 0": where nothing can be paid, the most says nothing until someone tries.
  const isPayable = !readAmount(maximum)?.lt(readAmount(minimum) ?? 0);
  const describe = (bound: keyof AmountBounds, amount: Amount | undefined, testID?: string) => {
    if (amount === undefined) return undefined;
    const isBroken = bound === broken;
    const written = formatMoney(amount);
    const text = (isBroken && errorText) || translate(boundTexts[bound], { amount: written });
    return { text, isBroken, testID };
  };
  return (
    <FieldBounds
      minimum={describe("minimum", minimum, props.minimumTestID)}
      maximum={describe(
        "maximum",
        isPayable || broken === "maximum" ? maximum : undefined,
        props.maximumTestID,
      )}
    />
  );
}
