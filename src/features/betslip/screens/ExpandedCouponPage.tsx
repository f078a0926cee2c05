import { useEffect } from "react";
import { ScrollView } from "react-native";
import { translate } from "@/core/localization/translate";
import type { PageProps } from "@/core/navigation/PageProps";
import { useController } from "@/core/state/useController";
import { usePageFrame } from "@/shell/PageFrame";
import { EmptyStateView } from "@/ui_kit/EmptyStateView";
import { PageFooter } from "@/ui_kit/PageFooter";
import { SheetHeader } from "@/ui_kit/SheetHeader";
import { BetslipController } from "../BetslipController";
import { DudCardList } from "../components/sheet/DudCardList";
import { PlaceDudButtonWidget } from "../components/stake/PlaceDudButtonWidget";

/** The slip, as a main tab or on a sheet, which goes with the last selection. */
export function ExpandedCouponPage({ close }: PageProps<"ExpandedCouponPage">) {
  const isEmpty = useController(BetslipController, ({ selections }) => selections.length === 0);
  const { kind } = usePageFrame();

  // biome-ignore lint/correctness/useExhaustiveDependencies: it closes once.
  useEffect(() => {
    if (isEmpty && kind === "sheet") close();
  }, [isEmpty, kind]);

  if (isEmpty) {
    return <EmptyStateView drawing="receipt" title={translate("COUPON_EMPTY_STATE.TEXT")} />;
  }
  return (
    <>
      {kind !== "tab" && (
        <SheetHeader title={translate("COUPON.CHAPTERS.BETSLIP")} onClose={close} />
      )}
      <ScrollView keyboardShouldPersistTaps="handled">
        <DudCardList />
      </ScrollView>
      <PageFooter>
        <PlaceDudButtonWidget />
      </PageFooter>
    </>
  );
}
