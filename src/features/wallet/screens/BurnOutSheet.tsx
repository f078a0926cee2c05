import { useState } from "react";
import type { PageProps } from "@/core/navigation/PageProps";
import { useController } from "@/core/state/useController";
import { BurnOutView } from "../invest/components/BurnOutView";
import { InvestBookController } from "../invest/InvestBookController";

/** Where the player sells an investment back. */
export function BurnOutSheet({ arguments: { investmentKey }, close }: PageProps<"BurnOutSheet">) {
  const investBook = useController(InvestBookController);
  // Sold, it leaves the list before the sheet is gone.
  const [investment] = useState(() =>
    investBook.activeInvestments.value.find(({ key }) => key === investmentKey),
  );
  return investment && <BurnOutView investment={investment} onDone={close} />;
}
