/*
 * Shows a label with an amount of tokens in a row that folds and unfolds the details below it. One
 * local state drives the chevron, the details and what screen readers are told through
 * `aria-expanded`. Nothing outside is informed of a tap.
 */
import { type ReactNode, useState } from "react";
import { StyleSheet } from "react-native";
import type { Amount } from "@/core/formats/readAmount";
import { tokenCurrency } from "@/core/session/tokenCurrency";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { ExpandCollapse } from "@/ui_kit/frames/ExpandCollapse";
import { RotatingChevron } from "@/ui_kit/rows/RotatingChevron";
import { AmountText } from "@/ui_kit/text/AmountText";
import { AppText } from "@/ui_kit/text/AppText";

interface Props {
  readonly label: string;
  readonly amount: Amount;
  /** The details that can be unfolded. */
  readonly children: ReactNode;
}

/** A number of tokens that animates to its new value, with details to unfold. */
export function AnimatedAmountRow({ label, amount, children }: Props) {
  // Read in the component and added to the row's style there, because the `StyleSheet` below is
  // created once and couldn't follow a change of theme.
  const { surface: backgroundColor } = useAppTheme();
  // The details start unfolded, and do so again after each new mount, since the state isn't kept
  // anywhere else.
  const [isOpen, setOpen] = useState(true);
  return (
    <>
      <CustomTapArea
        aria-expanded={isOpen}
        onTap={() => setOpen(!isOpen)}
        style={[styles.row, { backgroundColor }]}
      >
        <AppText size="small" weight={600} style={styles.label}>
          {label}
        </AppText>
        <AmountText value={amount} currency={tokenCurrency} weight={600} />
        <RotatingChevron isOpen={isOpen} />
      </CustomTapArea>
      <ExpandCollapse isOpen={isOpen}>{children}</ExpandCollapse>
    </>
  );
}

/**
 * `label` takes the free width and so pushes the amount and the chevron to the end of the row. The
 * height is only a minimum, so larger text can make the row grow.
 */
const styles = StyleSheet.create({
  row: {
    minHeight: 44,
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    paddingHorizontal: 16,
  },
  label: { flex: 1 },
});
