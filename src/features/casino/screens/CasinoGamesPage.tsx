/*
 * Lists the games of the providers that the page was opened with and lets the player change that
 * choice. A change goes to the lobby's shared controller and then to the page's own state, which
 * decides what is listed.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import type { PageProps } from "@/core/navigation/PageProps";
import { useController } from "@/core/state/useController";
import { AppBarAccountArea } from "@/features/balance/components/AppBarAccountArea";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { CasinoProvidersController } from "../providers/CasinoProvidersController";
import { PickedProviders } from "../providers/components/PickedProviders";
import { ProviderGames } from "../providers/components/ProviderGames";

/** The games of some providers. Without any of them left, the page closes. */
export function CasinoGamesPage(props: PageProps<"CasinoGamesPage">) {
  const { arguments: opened, close } = props;
  const { lobby, title = translate("CASINO.PROVIDERS.GAMES.TITLE_PAGE") } = opened;
  const controller = useController(CasinoProvidersController, lobby);
  // The arguments give just the starting value; from then on `change` replaces it.
  const [providers, setProviders] = useState(opened.providers);
  const change = (names: readonly string[]) => {
    // Updates the selection on the page that the player came from, too.
    controller.pick(names);
    // An empty choice isn't stored, so the page keeps its last providers while it closes. The
    // controller has received the empty choice by then.
    if (names.length > 0) setProviders(names);
    else close();
  };
  // The joined names serve as the key of `ProviderGames`: going from "a,b" to "a" mounts it anew,
  // with none of its former state.
  return (
    <View style={styles.page}>
      <MainAppBar title={title} actions={<AppBarAccountArea kind="casino" place="casino" />} />
      <ProviderGames
        key={providers.join()}
        lobby={lobby}
        providers={providers}
        top={<PickedProviders lobby={lobby} names={providers} onChanged={change} />}
      />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
