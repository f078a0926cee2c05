import type { PageProps } from "@/core/navigation/PageProps";
import { InvestBrandView } from "../invest/components/InvestBrandView";

/** All that one brand has to offer. */
export const InvestBrandPage = ({ arguments: { brandKey } }: PageProps<"InvestBrandPage">) => (
  <InvestBrandView brandKey={brandKey} />
);
