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

/** One placed bet of the list. It holds nothing of its own: lists hand the same card another bet. */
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
      // Its title is the button; the rest of it only makes that one larger.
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
