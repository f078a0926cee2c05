/*
 * Connects the shared code page to the scratch card order, with its own texts and loading state.
 * Unlike the promo code page, it takes no `place`.
 */
import { useController } from "@/core/state/useController";
import { BonusesController } from "../../BonusesController";
import { CodePage } from "../components/CodePage";

export function ScratchCardPage() {
  const { codes } = useController(BonusesController);
  return (
    <CodePage
      title="BONUSES.TABS.SCRATCH_CARDS"
      texts="BONUSES.SCRATCH_CARDS"
      isApplying={useController(BonusesController, (it) => it.codes.isApplyingScratchCard)}
      onApply={(number) => codes.applyScratchCard(number)}
    />
  );
}
