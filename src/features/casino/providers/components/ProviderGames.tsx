/*
 * Shows a search field above the games of the given providers in one lobby. Two page controllers
 * are opened with the same lobby and providers, one for the full list and one for the search, so
 * that both cover the same games. CasinoSearch takes the full grid as its children, and `top` goes
 * to both views.
 */
import { type ReactNode, useState } from "react";
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import type { CasinoLobby } from "@/core/navigation/pages";
import { useNotifier } from "@/core/state/useNotifier";
import { usePageController } from "@/core/state/usePageController";
import { SearchTextField } from "@/ui_kit/fields/SearchTextField";
import { CasinoGames } from "../../components/CasinoGames";
import { CasinoSearchController } from "../../search/CasinoSearchController";
import { CasinoSearch } from "../../search/components/CasinoSearch";
import { ProviderGamesController } from "../ProviderGamesController";

interface Props {
  readonly lobby: CasinoLobby;
  /** The providers' keys in the catalogue. */
  readonly providers: readonly string[];
  /** Scrolls away with the games. */
  readonly top: ReactNode;
}

/**
 * Indexed by lobby, so a new lobby needs an entry here. The grid and the search share the name.
 */
const places = {
  slots: "CASINO_SLOTS_PROVIDER_GAMES_PAGE",
  live: "CASINO_LIVE_PROVIDER_GAMES_PAGE",
};

/** All games of some providers, or the search results among them. */
export function ProviderGames({ lobby, providers, top }: Props) {
  const all = usePageController(ProviderGamesController, (all) => all.open(lobby, providers));
  const search = usePageController(CasinoSearchController, (search) =>
    search.lookIn({ lobbies: [lobby], providers }),
  );
  // While this is unset, CasinoSearch gets no grid as its child.
  const games = useNotifier(all, ({ games }) => games);
  const [text, setText] = useState("");
  // The text is also kept in local state, so the field shows each keystroke whatever the search is
  // doing.
  const type = (text: string) => {
    setText(text);
    search.search(text);
  };
  return (
    <>
      <View style={styles.field}>
        <SearchTextField value={text} onChanged={type} hint={translate("SEARCH.HINT_TEXT")} />
      </View>
      <CasinoSearch search={search} place={places[lobby]} top={top}>
        {games && (
          <CasinoGames
            pages={games}
            place={places[lobby]}
            top={top}
            testID="CasinoGamesPage_CasinoGames_GridView"
          />
        )}
      </CasinoSearch>
    </>
  );
}

const styles = StyleSheet.create({ field: { padding: 8 } });
