/*
 * Connects the shared code page to the promo code order. `isApplying` is selected from the
 * controller, so the button follows the request, and `place` goes along with the code for
 * analytics.
 */
import type { PageProps } from "@/core/navigation/PageProps";
import { useController } from "@/core/state/useController";
import { BonusesController } from "../../BonusesController";
import { CodePage } from "../components/CodePage";

export function PromoCodePage({ arguments: { place } }: PageProps<"PromoCodePage">) {
  const { codes } = useController(BonusesController);
  return (
    <CodePage
      title="BONUSES.TABS.PROMO_CODE"
      texts="BONUSES.PROMO_CODE"
      isApplying={useController(BonusesController, (it) => it.codes.isApplyingPromoCode)}
      onApply={(code) => codes.applyPromoCode(code, place)}
    />
  );
}
