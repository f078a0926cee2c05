/*
 * Hands the brand key from the page's arguments to the brand view.
 */
import type { PageProps } from "@/core/navigation/PageProps";
import { InvestBrandView } from "../invest/components/InvestBrandView";

export const InvestBrandPage = ({ arguments: { brandKey } }: PageProps<"InvestBrandPage">) => (
  <InvestBrandView brandKey={brandKey} />
);
