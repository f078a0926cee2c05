/*
 * Puts the row of favorite teams under a title and decides where its taps lead. The outer
 * component checks the site's settings, so the inner one reads the session and the saved teams
 * only if the highlight is on.
 */
import { StyleSheet, View } from "react-native";
import { siteConfig } from "@/core/config/siteConfig";
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import { requireLogin } from "@/core/navigation/requireLogin";
import { useController } from "@/core/state/useController";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { FavoriteTeamsController } from "@/features/stars/teams/FavoriteTeamsController";
import { SectionTitle } from "@/ui_kit/rows/SectionTitle";
import { MyTeamsStacked } from "./MyTeamsStacked";

/**
 * The player's teams in a row, with a link to all of them. Renders nothing if the site doesn't have the
 * feature.
 */
export function MyTeamsEntryCard() {
  const { enabled, options } = siteConfig().features.favoriteTeam;
  // Both switches are needed: the feature itself and its place among the highlights.
  return enabled && options.highlight && <EntryCard />;
}

/**
 * Names this section as the origin, both for the page of a team's games and for the login.
 */
const place = "prematch_highlights";

function EntryCard() {
  const isLoggedIn = useController(UserSessionController, (session) => session.isLoggedIn);
  const teams = useController(FavoriteTeamsController, ({ savedTeams }) => savedTeams);
  // Guests get `undefined` rather than an empty list, because MyTeamsStacked tells them apart:
  // `undefined` shows the sample teams, an empty list shows free places. Adding a team goes
  // through the login first.
  return (
    <View>
      <SectionTitle icon="football" title={translate("MY_TEAMS.APP_BAR.TITLE")} />
      <View style={styles.teams}>
        <MyTeamsStacked
          teams={isLoggedIn ? teams : undefined}
          onTeamTap={({ id }) => openPage("MyTeamsGamesPage", { teamId: id, place })}
          onAdd={() => requireLogin(() => openPage("MyTeamsEditPage"), place)}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ teams: { paddingHorizontal: 8, paddingBottom: 8 } });
