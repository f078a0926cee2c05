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
  // What is left of it comes before the sheet is gone.
  const [sold, setSold] = useState<InvestmentItem>();
  const investment = sold ?? held;
  const isGone = investment === undefined;
  // biome-ignore lint/correctness/useExhaustiveDependencies: once.
  useEffect(() => {
    // It was another account's.
    if (isGone) close();
  }, [isGone]);
  const finish = () => {
    setSold(investment);
    close();
  };
  // Some of it may have been sold without an answer: an amount is for what there is.
  return (
    investment && (
      <BurnOutView key={investment.total.toFixed()} investment={investment} onDone={finish} />
    )
  );
}
