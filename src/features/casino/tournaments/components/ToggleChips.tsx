import { translate } from "@/core/localization/translate";
import { OptionChip } from "@/ui_kit/choices/OptionChip";

interface Props<Choice extends string> {
  /** The chips' text keys, without the prefix that they share. */
  readonly labels: { readonly [Name in Choice]?: string };
  readonly chosen: readonly Choice[];
  readonly onToggle: (choice: Choice) => void;
}

/** Chips of which any number can be selected. */
export const ToggleChips = <Choice extends string>({ labels, chosen, onToggle }: Props<Choice>) =>
  (Object.entries(labels) as [Choice, string][]).map(([choice, label]) => (
    <OptionChip
      key={choice}
      isOneOfMany
      label={translate(`TOURNAMENTS.TOURNAMENT_FILTERS.${label}`)}
      isSelected={chosen.includes(choice)}
      onSelect={() => onToggle(choice)}
    />
  ));
