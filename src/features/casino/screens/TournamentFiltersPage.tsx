/*
 * Lets the player edit a draft of the tournament filter and applies it on confirmation. The chips
 * change only the draft in this page's state. The shared TournamentsController sees the result in
 * apply, so closing the sheet in another way leaves its filter as it was.
 */
import { type ReactNode, useState } from "react";
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import type { PageProps } from "@/core/navigation/PageProps";
import { useController } from "@/core/state/useController";
import { FilterSheet } from "@/ui_kit/choices/FilterSheet";
import { FieldLabel } from "@/ui_kit/fields/FieldLabel";
import { ToggleChips } from "../tournaments/components/ToggleChips";
import {
  defaultTournamentFilter,
  isSameFilter,
  statusLabels,
  type TournamentFilter,
  toggle,
  toggleStatus,
} from "../tournaments/TournamentFilter";
import { TournamentsController } from "../tournaments/TournamentsController";

/**
 * The keys are names of boolean fields in the filter. The chips below read and flip those fields
 * by name: a tap on registrationStarted while it's false sets it to true and leaves
 * registrationFinished alone.
 */
const registration = {
  registrationStarted: "REGISTRATION_STARTED",
  registrationFinished: "REGISTRATION_FINISHED",
};
const types = { classic: "ENTRY_TYPE_FREE", ticketBased: "ENTRY_TYPE_BUY_IN" };

/** The filters of the tournaments. They apply once the player confirms them. */
export function TournamentFiltersPage({ close }: PageProps<"TournamentFiltersPage">) {
  const controller = useController(TournamentsController);
  // The filter as it was when the page opened. State without a setter keeps it fixed, so the
  // button to apply becomes active when the draft differs from it, and inactive again when the
  // player undoes the change.
  const [applied] = useState(controller.filter);
  const [draft, setDraft] = useState(applied);
  // Merges into the draft of the current render, so changes that belong together must go in one
  // call.
  const change = (changes: Partial<TournamentFilter>) => setDraft({ ...draft, ...changes });
  // Hides the reset when there is nothing to reset. A reset fills the draft with the defaults, and
  // the player still has to apply it.
  const isUsual = isSameFilter(draft, defaultTournamentFilter);
  const apply = () => {
    controller.applyFilter(draft);
    close();
  };
  return (
    <FilterSheet
      onClose={close}
      onReset={isUsual ? undefined : () => setDraft(defaultTournamentFilter)}
      applyText={translate("TOURNAMENTS.TOURNAMENT_FILTERS.SHOW_BUTTON")}
      canApply={!isSameFilter(draft, applied)}
      onApply={apply}
    >
      <Field label="STATUS">
        <ToggleChips
          labels={statusLabels}
          chosen={draft.statuses}
          onToggle={(status) => change({ statuses: toggleStatus(draft.statuses, status) })}
        />
      </Field>
      <Field label="REGISTRATION_STATUS">
        <ToggleChips
          labels={registration}
          chosen={(["registrationStarted", "registrationFinished"] as const).filter(
            (name) => draft[name],
          )}
          onToggle={(name) => change({ [name]: !draft[name] })}
        />
      </Field>
      <Field label="ENTRY_TYPE">
        <ToggleChips
          labels={types}
          chosen={draft.types}
          onToggle={(type) => change({ types: toggle(draft.types, type) })}
        />
      </Field>
    </FilterSheet>
  );
}

/**
 * The label is the last part of a translation key: "STATUS" reads
 * TOURNAMENTS.TOURNAMENT_FILTERS.STATUS.
 */
const Field = ({ label, children }: { readonly label: string; readonly children: ReactNode }) => (
  <View>
    <FieldLabel text={translate(`TOURNAMENTS.TOURNAMENT_FILTERS.${label}`)} />
    <View style={styles.chips}>{children}</View>
  </View>
);

const styles = StyleSheet.create({
  chips: { flexDirection: "row", flexWrap: "wrap", columnGap: 8, rowGap: 12 },
});
