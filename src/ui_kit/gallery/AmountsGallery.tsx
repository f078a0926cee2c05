/*
 * Shows the amount field and the money lines with sample values. Each field is controlled by its
 * own piece of state, so typing in one leaves the other as it is, and the money lines are fixed
 * texts.
 */
import { useState } from "react";
import { AmountField } from "../fields/AmountField";
import { AmountRow } from "../rows/AmountRow";
import { GallerySection } from "./GallerySection";

const bounds = { minimum: 10, maximum: 5000 };

/** Inputs for payments. */
export function AmountsGallery() {
  // Amounts are kept as the typed text, not as numbers.
  const [deposit, setDeposit] = useState("50");
  // Above the maximum of 5000 from the start, so that the field shows at once how it treats an
  // amount out of bounds.
  const [withdrawal, setWithdrawal] = useState("7500");
  return (
    <>
      <GallerySection title="Amount, with bounds and quick amounts">
        <AmountField
          {...bounds}
          label="Amount"
          value={deposit}
          onChanged={setDeposit}
          quickAmounts={[20, 50, 100, 200, 500]}
          hasClearButton
        />
        <AmountField
          {...bounds}
          label="More than there is"
          value={withdrawal}
          onChanged={setWithdrawal}
        />
      </GallerySection>
      <GallerySection title="Money lines">
        <AmountRow label="Balance" amount="1 284.50 €" />
        <AmountRow
          label="Still to be played"
          amount="150.00 €"
          info="Bonus money can be withdrawn once it was played."
        />
        <AmountRow label="You can withdraw" amount="1 134.50 €" isTotal />
      </GallerySection>
    </>
  );
}
