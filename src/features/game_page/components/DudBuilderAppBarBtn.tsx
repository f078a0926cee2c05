/*
 * Shows an app bar button for the bet builder while the page's game is one that the builder
 * covers. A tap passes two checks in order: first the login, then the betslip's permission to bet.
 * Only then does the page open, with the game's fixture id and team names.
 */
import { StyleSheet } from "react-native";
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import { requireLogin } from "@/core/navigation/requireLogin";
import { isDudBuilderAvailableForGame } from "@/core/sport/dudBuilders";
import { useController } from "@/core/state/useController";
import { useNotifier } from "@/core/state/useNotifier";
import { BetslipController } from "@/features/betslip/BetslipController";
import type { GameSubscriptionController } from "@/features/sport/event/GameSubscriptionController";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { AppText } from "@/ui_kit/text/AppText";

/** Opens the provider's bet builder, for games that it covers. */
export function DudBuilderAppBarBtn({ page }: { readonly page: GameSubscriptionController }) {
  const betslip = useController(BetslipController);
  const game = useNotifier(page, ({ game }) => game?.fields);
  // The fields are undefined until the page has its game, so the button can appear later than the
  // rest of the bar.
  if (!game || !isDudBuilderAvailableForGame(game)) return null;
  // The builder's page knows the game by its sportcastId, not by the id used elsewhere in the app.
  const { sportcastId: fixtureId, team1Name, team2Name } = game;
  const name = translate("GAME_VIEW.DUD_BUILDER.LABEL");
  const open = () => {
    // Asked at the tap and after the login step, so the answer fits the player's state at that
    // moment, not at the last render.
    if (betslip.mayBet()) openPage("DudBuilderPage", { fixtureId, team1Name, team2Name });
  };
  return (
    <CustomTapArea
      label={translate("COUPON.DUD_TYPE_NAME.INTERNAL_DUD_BUILDER")}
      allowsRapidTaps={false}
      onTap={() => requireLogin(open, "gameView_DudBuilderAppBarBtn")}
      testID="DudBuilderAppBarBtn_AppIcons.dud_builder"
      style={styles.button}
    >
      <AppIcon name="betBuilder" />
      {/* The label's text is empty for some partners. */}
      {name !== "" && (
        <AppText size="caption" weight={600} numberOfLines={1} maxFontSizeMultiplier={1.2}>
          {name}
        </AppText>
      )}
    </CustomTapArea>
  );
}

/**
 * Without a name the icon alone still gets a 44 by 44 tap area. A long name is cut off at a width
 * of 120.
 */
const styles = StyleSheet.create({
  button: {
    minWidth: 44,
    maxWidth: 120,
    height: 44,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: 4,
    paddingHorizontal: 10,
  },
});
