/*
 * Combines a centred decimal input with its two bounds. It doesn't compare the value with them:
 * the caller sets `isBroken` on each, and one broken bound is enough to mark the input as invalid.
 */
import { View } from "react-native";
import { decimalCommaToPointFormatter } from "@/core/formats/amountInputFormatters";
import { CustomTextField, type CustomTextFieldProps } from "./CustomTextField";
import { type FieldBound, FieldBounds } from "./FieldBounds";
import { numberInputFormatter } from "./stakeInputFormatter";

interface Props
  extends Pick<CustomTextFieldProps, "label" | "value" | "onChanged" | "onFocus" | "onBlur"> {
  readonly minimum: FieldBound;
  readonly maximum: FieldBound;
}

/**
 * Created once, outside the component, so that each render passes on the same array.
 */
const formatters = [decimalCommaToPointFormatter, numberInputFormatter];

/** An amount of something that is no money, such as points, with its bounds below. */
export const PlainAmountField = ({ minimum, maximum, ...field }: Props) => (
  <View>
    <CustomTextField
      {...field}
      isValid={!minimum.isBroken && !maximum.isBroken}
      formatters={formatters}
      inputMode="decimal"
      maxLength={15}
      isCentred
      weight={600}
    />
    <FieldBounds minimum={minimum} maximum={maximum} />
  </View>
);
