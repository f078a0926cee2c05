/*
 * Edits a draft of the messages filter and hands it to the shared controller only on confirmation.
 * Closing the sheet in another way drops the draft. A period and a date range exclude each other,
 * so choosing one removes the other.
 */
import { useState } from "react";
import { translate } from "@/core/localization/translate";
import type { PageProps } from "@/core/navigation/PageProps";
import { useController } from "@/core/state/useController";
import { filterPeriodOptions } from "@/core/time/filterPeriodOptions";
import { ChipGroup } from "@/ui_kit/choices/ChipGroup";
import { FilterSheet } from "@/ui_kit/choices/FilterSheet";
import { CustomPeriodField } from "@/ui_kit/fields/CustomPeriodField";
import { MessagesController } from "../messages/MessagesController";
import { isSameMessagesFilter, type MessagesFilter } from "../messages/MessagesFilter";

/** Selects the period of the listed messages. It applies once the player confirms it. */
export function MessagesFilterPage({ close }: PageProps<"MessagesFilterPage">) {
  const messages = useController(MessagesController);
  // Keeps the filter from the moment of opening, as the base for telling whether the draft
  // differs.
  const [applied] = useState(messages.filter);
  const [draft, setDraft] = useState<MessagesFilter>(applied ?? {});
  // Without a second argument, the draft is compared with no filter at all.
  const isEmpty = isSameMessagesFilter(draft);
  // Reset empties only the draft, so the player still has to confirm. Choosing dates replaces a
  // chosen period; clearing them keeps `draft.period`, which is undefined if dates had replaced
  // it.
  return (
    <FilterSheet
      testName="MessagesFilterPage"
      onClose={close}
      onReset={isEmpty ? undefined : () => setDraft({})}
      applyText={translate("MESSAGES.FILTERS_PAGE.SHOW_BUTTON")}
      canApply={!isSameMessagesFilter(draft, applied)}
      onApply={() => {
        // An empty draft is passed as undefined, because the list page takes any filter object as
        // a sign that the messages are filtered.
        messages.applyFilter(isEmpty ? undefined : draft);
        close();
      }}
    >
      <ChipGroup
        label={translate("MESSAGES.FILTERS_PAGE.PERIOD")}
        items={filterPeriodOptions}
        current={draft.period}
        labelOf={({ label }) => translate(label)}
        onSelect={(period) => setDraft({ period })}
        labelTestID="MessagesFilterPage_PERIOD"
      />
      <CustomPeriodField
        label={translate("MESSAGES.FILTERS_PAGE.DATES")}
        value={draft.dateRange}
        onChanged={(dateRange) => setDraft(dateRange ? { dateRange } : { period: draft.period })}
        testID="MessagesFilterPage_DATES"
      />
    </FilterSheet>
  );
}
