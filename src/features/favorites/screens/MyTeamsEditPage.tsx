/*
 * Lets players search for teams, choose some and save the choice. `FavoriteTeamsController` holds
 * the teams and their state, while `MyTeamsSearchController` belongs to the page and holds the
 * typed text with its results. A choice stays an edit until the footer's button saves it, and the
 * header's button drops it.
 */
import { ScrollView, StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { useNotifier } from "@/core/state/useNotifier";
import { usePageController } from "@/core/state/usePageController";
import { PlayersOnly } from "@/features/auth/components/PlayersOnly";
import { FavoriteTeamsController } from "@/features/stars/teams/FavoriteTeamsController";
import { PageHeader } from "@/page_frame/PageHeader";
import { CustomButton } from "@/ui_kit/buttons/CustomButton";
import { SearchTextField } from "@/ui_kit/fields/SearchTextField";
import { PageFooter } from "@/ui_kit/frames/PageFooter";
import { PageContent } from "@/ui_kit/states/PageContent";
import { ChosenTeamsStrip } from "../teams/components/ChosenTeamsStrip";
import { FoundTeams } from "../teams/components/FoundTeams";
import { noTeams } from "../teams/components/noTeams";
import { TeamsSkeleton } from "../teams/components/TeamsSkeleton";
import { MyTeamsSearchController } from "../teams/MyTeamsSearchController";

/** Where players search for teams to follow. */
export function MyTeamsEditPage() {
  const teams = useController(FavoriteTeamsController);
  // Reset is offered only while there is an edit to drop and no save under way. During a save it
  // would put the old teams back on the screen while the new ones are being stored.
  const canReset = useController(FavoriteTeamsController, (it) => it.isChanged && !it.isSaving);
  // The test id holds the key of the text, not its translation, so it is the same in every
  // language.
  const reset = {
    text: translate("MY_TEAMS.APP_BAR.ACTIONS.RESET.TITLE"),
    onTap: teams.reset,
    testID: "MyTeamsAppBar_MY_TEAMS.APP_BAR.ACTIONS.RESET.TITLE",
  };
  return (
    <View style={styles.page}>
      <PageHeader
        title={translate("MY_TEAMS.APP_BAR.TITLE")}
        action={canReset ? reset : undefined}
      />
      <PlayersOnly>
        <Teams />
      </PlayersOnly>
    </View>
  );
}

/**
 * A component of its own, so that its hooks, with the search controller among them, run only if
 * `PlayersOnly` renders it.
 */
function Teams() {
  const teams = useController(FavoriteTeamsController);
  const status = useController(FavoriteTeamsController, ({ status }) => status);
  // Tells whether the stored teams are known, not whether there are some: a player who follows
  // none must still reach the search to add the first.
  const isKnown = useController(FavoriteTeamsController, ({ isKnown }) => isKnown);
  // Enables the save button and is also written into its test id, so a test can find the button by
  // its state.
  const isChanged = useController(FavoriteTeamsController, ({ isChanged }) => isChanged);
  const isSaving = useController(FavoriteTeamsController, ({ isSaving }) => isSaving);
  // The callback has nothing to start: the first request goes out when the player types.
  const search = usePageController(MyTeamsSearchController, () => undefined);
  const text = useNotifier(search, ({ text }) => text);
  return (
    <>
      <View style={styles.field}>
        <SearchTextField
          value={text}
          onChanged={search.search}
          hint={translate("MY_TEAMS.SEARCH.HINT")}
          testID="MyTeamsSearchContent_SearchTextField"
        />
      </View>
      <PageContent
        status={status}
        isEmpty={!isKnown}
        skeleton={<TeamsSkeleton />}
        empty={noTeams()}
        errorTitle={translate("MY_TEAMS.ERROR")}
        onRetry={teams.load}
      >
        <ScrollView
          keyboardShouldPersistTaps="handled"
          keyboardDismissMode="on-drag"
          style={styles.page}
        >
          <FoundTeams search={search} />
          <ChosenTeamsStrip />
        </ScrollView>
        <PageFooter
          caption={translate("MY_TEAMS.FOOTER.INFO")}
          captionTestID="MyTeamsFooter_MY_TEAMS.FOOTER.INFO"
        >
          <CustomButton
            style="secondary"
            text={translate("MY_TEAMS.FOOTER.BUTTON.SAVE")}
            isEnabled={isChanged}
            isLoading={isSaving}
            onTap={teams.save}
            testID={`MyTeamsFooter_CustomButton_MY_TEAMS.FOOTER.BUTTON.SAVE_(isEnabled=${isChanged})`}
          />
        </PageFooter>
      </PageContent>
    </>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  field: { padding: 8 },
});
