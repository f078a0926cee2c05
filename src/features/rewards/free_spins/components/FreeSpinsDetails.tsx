/*
 * Lays out the game, the amount with its status, the description and the dates of some free spins
 * in a scrolling page. It keeps no state: the spins come from the parent, while the reload on
 * focus refreshes the controller's lists. The parent then finds the spins again by their id and
 * passes the fresh ones down, or stops showing this component if they are gone.
 */
import { ScrollView, StyleSheet, View } from "react-native";
import { cleanText, translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { AttributeRow } from "@/ui_kit/rows/AttributeRow";
import { SectionHeader } from "@/ui_kit/rows/SectionHeader";
import { TimeRow } from "@/ui_kit/rows/TimeRow";
import { AppText } from "@/ui_kit/text/AppText";
import { BonusesController } from "../../BonusesController";
import { formatBonusDays } from "../../bonuses/components/formatBonusDays";
import { useReloadOnFocus } from "../../bonuses/components/useReloadOnFocus";
import type { FreeSpinBonus } from "../FreeSpinBonus";
import { FreeSpinsGame } from "./FreeSpinsGame";
import { FreeSpinsStatus } from "./FreeSpinsStatus";
import { formatSpins } from "./formatSpins";

/**
 * Adds the shared prefix of the keys: "BONUS_ID" becomes "BONUSES.BONUS_PAGE.BONUS_ID". It's
 * called while rendering, not when the module loads, so a later render picks up texts that have
 * changed since.
 */
const textOf = (name: string) => translate(`BONUSES.BONUS_PAGE.${name}`);

/** The details of some free spins. */
export function FreeSpinsDetails({ spins }: { readonly spins: FreeSpinBonus }) {
  const { id, clientExpiration, expirationDays } = spins;
  // Cleaned before the check below, which therefore judges the text that would be shown, not the
  // raw one.
  const description = cleanText(spins.description);
  // `freeSpins.load` reloads both lists, unlike the `load` of a single list. These spins may be in
  // either of them.
  const { freeSpins } = useController(BonusesController);
  // The player may come back from the game, with no spins left.
  useReloadOnFocus(freeSpins.load);
  return (
    <ScrollView style={styles.page}>
      <View style={styles.picture}>
        <FreeSpinsGame spins={spins} place="free_spin_page" />
      </View>
      <View style={styles.head}>
        <View style={styles.line}>
          <AppText size="display" weight={700}>
            {formatSpins(spins)}
          </AppText>
          <FreeSpinsStatus spins={spins} />
        </View>
        {description !== "" && <AppText>{description}</AppText>}
      </View>
      <SectionHeader title={textOf("BONUS_DATES")} />
      <View style={styles.facts}>
        <TimeRow label={textOf("CLIENT_BONUS_EXPIRATION_DATE")} seconds={clientExpiration} />
        <AttributeRow label={textOf("TIME_TO_WAGER")} value={formatBonusDays(expirationDays)} />
        <AttributeRow
          label={textOf("BONUS_ID")}
          value={String(id)}
          copied={textOf("BONUS_ID_IN_BUFFER")}
        />
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  picture: { aspectRatio: 16 / 9, marginHorizontal: 8, marginTop: 8 },
  head: { gap: 8, paddingHorizontal: 16, paddingVertical: 12 },
  line: { flexDirection: "row", alignItems: "center", justifyContent: "space-between", gap: 16 },
  facts: { paddingHorizontal: 16, paddingVertical: 8 },
});
