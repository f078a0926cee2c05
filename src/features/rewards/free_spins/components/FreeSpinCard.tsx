/*
 * Shows free spins as a card in which two kinds of taps coexist. A tap area fills the card and
 * opens the details page by `id`, while the game and the claim button lie above it and take their
 * own taps. Expired spins get a muted name and a status label, and the claim button appears just
 * when `canClaim` allows it.
 */
import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { cleanText } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { AppText } from "@/ui_kit/text/AppText";
import { BonusNameRow } from "../../bonuses/components/BonusNameRow";
import { BonusNumber } from "../../bonuses/components/BonusNumber";
import { ExpirationText } from "../../bonuses/components/ExpirationText";
import { canClaim, type FreeSpinBonus } from "../FreeSpinBonus";
import { ClaimFreeSpinsButton } from "./ClaimFreeSpinsButton";
import { FreeSpinsGame } from "./FreeSpinsGame";
import { FreeSpinsStatus } from "./FreeSpinsStatus";
import { formatSpins } from "./formatSpins";

/** Some free spins, with their game. A tap outside the game opens the details. */
export const FreeSpinCard = memo(function FreeSpinCard({
  spins,
}: {
  readonly spins: FreeSpinBonus;
}) {
  const { id, name, isOver } = spins;
  const { divider: borderColor } = useAppTheme();
  // The order of the children matters: the tap area comes first, so that the row and the button
  // are stacked above it. Placed last, it would cover the game and the claim button and take their
  // taps.
  return (
    <View style={[styles.card, { borderColor }]}>
      <CustomTapArea
        label={cleanText(name)}
        highlight="surface"
        allowsRapidTaps={false}
        onTap={() => openPage("FreeSpinsDetailsPage", { id })}
        style={StyleSheet.absoluteFill}
      />
      <View style={styles.row}>
        <View style={styles.picture}>
          <FreeSpinsGame spins={spins} place="free_spin_card" />
        </View>
        <View style={styles.texts}>
          <View style={styles.untouched}>
            <BonusNameRow name={formatSpins(spins)} isOver={isOver} />
            <AppText
              weight={500}
              color={isOver ? "textSecondary" : "textPrimary"}
              numberOfLines={2}
            >
              {cleanText(name)}
            </AppText>
            {isOver && <FreeSpinsStatus spins={spins} />}
          </View>
          <View style={styles.facts}>
            <ExpirationText bonus={spins} />
            <BonusNumber id={id} />
          </View>
        </View>
      </View>
      {canClaim(spins) && <ClaimFreeSpinsButton spins={spins} style="outline" />}
    </View>
  );
});

/**
 * With "box-none" a view ignores taps itself but its children still get them. The wrappers around
 * the game need it: a plain view there would keep taps on its empty parts from reaching the tap
 * area.
 */
const styles = StyleSheet.create({
  // The game is inset by 8, the texts by 16 at the end.
  card: { gap: 8, padding: 8, borderBottomWidth: 1 },
  row: { flexDirection: "row", gap: 8, pointerEvents: "box-none" },
  picture: { width: 112, height: 88, pointerEvents: "box-none" },
  texts: { flex: 1, gap: 4, paddingEnd: 8, pointerEvents: "box-none" },
  facts: { alignItems: "flex-start", pointerEvents: "box-none" },
  // Lets taps through to the tap area behind.
  untouched: { pointerEvents: "none" },
});
