/*
 * Shows the saved teams under a title, if the site's configuration highlights them. A tap on a
 * team opens its games, and adding one leads through the login to the edit page. The session
 * decides whether the saved teams are passed on at all.
 */
import { StyleSheet, View } from "react-native";
import { siteConfig } from "@/core/config/siteConfig";
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import { requireLogin } from "@/core/navigation/requireLogin";
import { useController } from "@/core/state/useController";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { SectionTitle } from "@/ui_kit/rows/SectionTitle";
import { FavoriteTeamsController } from "../FavoriteTeamsController";
import { MyTeamsStacked } from "./MyTeamsStacked";

/** The player's teams in a row, and the way to more. It takes no space where the site has none. */
export const MyTeamsEntryCard = () =>
  siteConfig().features.favoriteTeam.options.highlight ? <EntryCard /> : null;

/**
 * Separate from the exported component, so that its hooks run only where the site shows the card.
 */
function EntryCard() {
  // Logged-out players get undefined instead of a list, which keeps them apart from logged-in
  // players with an empty one.
  const isLoggedIn = useController(UserSessionController, (session) => session.isLoggedIn);
  const teams = useController(FavoriteTeamsController, ({ savedTeams }) => savedTeams);
  return (
    <View>
      <SectionTitle icon="football" title={translate("MY_TEAMS.APP_BAR.TITLE")} />
      <View style={styles.teams}>
        <MyTeamsStacked
          teams={isLoggedIn ? teams : undefined}
          onTeamTap={({ id }) => openPage("MyTeamsGamesPage", { teamId: id })}
          onAdd={() => requireLogin(() => openPage("MyTeamsEditPage"), "prematch_highlights")}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ teams: { paddingHorizontal: 8, paddingBottom: 8 } });
