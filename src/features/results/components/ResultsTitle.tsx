/*
 * Puts two lines into the app bar, the game's sport above its region, with the account area beside
 * them. Without a `game`, as while none is loaded, the titles are left out but the bar and the
 * account area remain.
 */
import { StyleSheet, View } from "react-native";
import { AppBarAccountArea } from "@/features/balance/components/AppBarAccountArea";
import { sportTitle } from "@/features/sport/components/NavigationTabs";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { AppText } from "@/ui_kit/text/AppText";
import type { ResultGameModel } from "../parseResultGames";

/** The bar of a page with results: their sport, and the region in which it was played. */
export const ResultsTitle = ({ game }: { readonly game: ResultGameModel | undefined }) => (
  <MainAppBar
    titleControl={
      game && (
        <View style={styles.titles}>
          <AppText
            size="small"
            weight={600}
            color="textSecondary"
            numberOfLines={1}
            maxFontSizeMultiplier={1.2}
          >
            {sportTitle({ id: game.sportId, name: game.sportName })}
          </AppText>
          <AppText weight={600} role="heading" numberOfLines={1} maxFontSizeMultiplier={1.2}>
            {game.regionName}
          </AppText>
        </View>
      )
    }
    actions={<AppBarAccountArea kind="sport" />}
  />
);

/**
 * `flex: 1` gives the titles the width that's left over; longer names are cut to one line, and
 * `paddingEnd` keeps them off what follows.
 */
const styles = StyleSheet.create({ titles: { flex: 1, justifyContent: "center", paddingEnd: 8 } });
