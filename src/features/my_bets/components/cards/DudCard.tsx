import { memo } from "react";
import { StyleSheet } from "react-native";
import { openPage } from "@/core/navigation/openPage";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { CashoutButton } from "../cash_out/CashoutButton";
import { useDud } from "../useDud";
import { DudBuilderDudCard } from "./DudBuilderDudCard";
import { DudHistoryCard } from "./DudHistoryCard";
import { isBuilderDud } from "./isBuilderDud";
import { OptionalTapArea } from "./OptionalTapArea";

interface Props {
  readonly dudId: number;
}

/** A placed bet in the list. It must not hold state, since lists recycle it for other bets. */
export const DudCard = memo(function DudCard({ dudId }: Props) {
  const { surface: backgroundColor } = useAppTheme();
  const bet = useDud(dudId);
  if (!bet) return null;
  const isBuilt = isBuilderDud(bet);
  const open =
    isBuilt || bet.selections.length < 2
      ? undefined
      : () => openPage("DudDetailsPage", { dudId: String(dudId) });
  return (
    <OptionalTapArea
      // For screen readers the title is the button. The rest of the card only enlarges the tap area.
      accessible={false}
      role="none"
      tabIndex={-1}
      onTap={open}
      style={[styles.card, { backgroundColor }]}
    >
      {isBuilt ? <DudBuilderDudCard bet={bet} /> : <DudHistoryCard bet={bet} onTap={open} />}
      <CashoutButton dudId={dudId} />
    </OptionalTapArea>
  );
});

const styles = StyleSheet.create({
  card: { marginHorizontal: 8, marginBottom: 8, padding: 8, borderRadius: 5 },
});
