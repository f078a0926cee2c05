/*
 * Shows a button that leads from a casino lobby to the tournaments page, and tells that page's
 * opener which lobby it was. It renders nothing unless both the build and the brand allow it.
 */
import { StyleSheet, View } from "react-native";
import { casinoValues } from "@/core/brand/casinoValues";
import { buildSettings } from "@/core/config/buildSettings";
import { translate } from "@/core/localization/translate";
import { openCasinoTournamentsPage } from "@/core/navigation/pageOpeners";
import type { CasinoLobby } from "@/core/navigation/pages";
import { ChapterButton } from "@/ui_kit/buttons/ChapterButton";

interface Props {
  readonly lobby: CasinoLobby;
}

/**
 * Needs a key for each lobby: the live lobby, for instance, passes "casino_live" to the page
 * opener.
 */
const places = { slots: "casino_slots", live: "casino_live" };

/** The button in a lobby that opens the casino's tournaments. */
export function CasinoTournamentsButton({ lobby }: Props) {
  if (!buildSettings.realMoneyGamingEnabled || !casinoValues.hasLobbyButtons) return null;
  return (
    <View style={styles.frame}>
      <ChapterButton
        icon="trophy"
        title={translate("TOP.CASINO_TOURNAMENTS_BUTTON")}
        onTap={() => openCasinoTournamentsPage(places[lobby])}
      />
    </View>
  );
}

const styles = StyleSheet.create({ frame: { paddingTop: 8, paddingHorizontal: 8 } });
