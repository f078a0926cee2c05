/*
 * Draws a label beside an amount that writeOffer has turned into text, using the shared attribute
 * row.
 */
import type { Decimal } from "decimal.js";
import { AttributeRow } from "@/ui_kit/rows/AttributeRow";
import { writeOffer } from "./writeMoney";

interface Props {
  readonly label: string;
  readonly amount: Decimal;
}

/** A sum of an offer. */
export const InvestAmountRow = ({ label, amount }: Props) => (
  <AttributeRow label={label} value={writeOffer(amount)} />
);
