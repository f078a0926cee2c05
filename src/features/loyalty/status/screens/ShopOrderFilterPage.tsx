/*
 * Lets the player edit a draft of the order filter and hands it to the controller on confirmation.
 * Until then the list behind the sheet keeps its filter, and closing the sheet drops the draft.
 * Reset changes the draft too, so it also has to be confirmed.
 */
import { useState } from "react";
import { translate } from "@/core/localization/translate";
import type { PageProps } from "@/core/navigation/PageProps";
import { useController } from "@/core/state/useController";
import { ChipGroup } from "@/ui_kit/choices/ChipGroup";
import { FilterSheet } from "@/ui_kit/choices/FilterSheet";
import { CustomPeriodField } from "@/ui_kit/fields/CustomPeriodField";
import { LoyaltyController } from "../../LoyaltyController";
import {
  defaultShopOrderFilter,
  isSameShopOrderFilter,
  shopOrderStateOptions,
} from "../ShopOrderFilter";

/** The filter of the orders. It's applied when the player confirms it. */
export function ShopOrderFilterPage({ close }: PageProps<"ShopOrderFilterPage">) {
  const { orders } = useController(LoyaltyController);
  // Keeps the filter from the first render, the one against which `canApply` compares. Choosing
  // another state and then going back to the first disables the button again.
  const [applied] = useState(orders.filter);
  const [draft, setDraft] = useState(applied);
  // Compared with the default and not with `applied`: a sheet opened on a narrowed filter can be
  // reset at once.
  const isNarrow = !isSameShopOrderFilter(draft, defaultShopOrderFilter);
  return (
    <FilterSheet
      testName="ShopOrderFilterPage"
      onClose={close}
      onReset={isNarrow ? () => setDraft(defaultShopOrderFilter) : undefined}
      applyText={translate("LOYALTY_PROGRAM.HISTORY.SHOW")}
      canApply={!isSameShopOrderFilter(draft, applied)}
      onApply={() => {
        orders.applyShopOrderFilter(draft);
        close();
      }}
    >
      <ChipGroup
        label={translate("LOYALTY_PROGRAM.FILTER_TITLE")}
        items={shopOrderStateOptions}
        current={draft.state}
        labelOf={({ label }) => translate(label)}
        onSelect={(state) => setDraft({ ...draft, state })}
      />
      <CustomPeriodField
        label={translate("LOYALTY_PROGRAM.HISTORY.DATES")}
        value={draft.dateRange}
        onChanged={(dateRange) => setDraft({ ...draft, dateRange })}
      />
    </FilterSheet>
  );
}
