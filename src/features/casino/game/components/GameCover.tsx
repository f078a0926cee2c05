/*
 * Fills the place of a game with a centred column that always ends in a spinner. The picture,
 * title and provider are each left out when missing, so the same cover serves a game that is fully
 * known and a link with nothing but an id.
 */
import { StyleSheet, View } from "react-native";
import type { CasinoGameLaunch } from "@/core/navigation/pages";
import { Spinner } from "@/ui_kit/states/Spinner";
import { AppText } from "@/ui_kit/text/AppText";
import { CasinoGamePicture } from "../../components/CasinoGamePicture";

/**
 * Both are optional: `LinkedGame` has no `cover` before the catalogue answers, and maybe no title
 * either.
 */
type Props = Partial<Pick<CasinoGameLaunch, "title" | "cover">>;

/** Shown until a game has loaded: its name and picture, as far as they're known. */
export const GameCover = ({ title = "", cover }: Props) => (
  <View style={styles.column}>
    {cover && (
      <View style={styles.picture}>
        <CasinoGamePicture game={cover} />
      </View>
    )}
    {title !== "" && (
      <AppText size="headline" weight={600} style={styles.text}>
        {title}
      </AppText>
    )}
    {Boolean(cover?.providerTitle) && (
      <AppText color="textSecondary" style={styles.text}>
        {cover?.providerTitle}
      </AppText>
    )}
    <View style={styles.spinner}>
      <Spinner />
    </View>
  </View>
);

/**
 * `overflow` is what makes the rounded corners cut the picture inside.
 */
const styles = StyleSheet.create({
  column: { flex: 1, alignItems: "center", justifyContent: "center", padding: 16 },
  picture: { width: 183, height: 128, marginBottom: 16, borderRadius: 5, overflow: "hidden" },
  text: { textAlign: "center" },
  spinner: { marginTop: 24 },
});
