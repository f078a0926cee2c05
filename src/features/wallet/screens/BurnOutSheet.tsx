import { useEffect, useState } from "react";
import type { PageProps } from "@/core/navigation/PageProps";
import { useController } from "@/core/state/useController";
import { BurnOutView } from "../invest/components/BurnOutView";
import { InvestBookController } from "../invest/InvestBookController";
import type { InvestmentItem } from "../invest/InvestmentItem";

/** Where the player sells an investment back. */
export function BurnOutSheet({ arguments: { investmentKey }, close }: PageProps<"BurnOutSheet">) {
  const held = useController(InvestBookController, (it) =>
    it.activeInvestments.value.find(({ key }) => key === investmentKey),
  );
  // Keeps the sheet as it is while it closes: the reloaded investment may arrive first.
  const [sold, setSold] = useState<InvestmentItem>();
  const investment = sold ?? held;
  const isGone = investment === undefined;
  // biome-ignore lint/correctness/useExhaustiveDependencies: once.
  useEffect(() => {
    // Closes the sheet after a switch to an account that doesn't have this investment.
    if (isGone) close();
  }, [isGone]);
  const finish = () => {
    setSold(investment);
    close();
  };
  // The key resets the typed amount when the total changes, as after a sale whose answer was lost.
  return (
    investment && (
      <BurnOutView key={investment.total.toFixed()} investment={investment} onDone={finish} />
    )
  );
}
