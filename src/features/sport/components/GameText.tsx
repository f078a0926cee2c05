import { StyleSheet, View } from "react-native";
import type { GameFields } from "@/core/sport/GameModel";
import { useController } from "@/core/state/useController";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { AppText } from "@/ui_kit/text/AppText";
import { useLeftToRight } from "@/ui_kit/text/useLeftToRight";
import { isListedLive } from "./isListedLive";
import { isHiddenFromGuests } from "./teamScore";

/** How the game stands, in the backend's own short words: "1:0 (6:4) 30:15". */
export function GameText({ game }: { readonly game: GameFields }) {
  const { textInfo = "" } = game;
  // Of live games it comes a little later than their names, and finds its room: nothing moves.
  if (textInfo === "" && !isListedLive(game)) return null;
  const Text = isHiddenFromGuests(game) ? PlayersText : PlainText;
  return (
    <View style={styles.line}>
      <Text text={textInfo} />
    </View>
  );
}

export const gameTextHeight = 18;

function PlainText({ text }: { readonly text: string }) {
  const leftToRight = useLeftToRight();
  return (
    <AppText
      size="caption"
      color="gameCardSecondaryText"
      numberOfLines={1}
      maxFontSizeMultiplier={1.2}
    >
      {leftToRight(text)}
    </AppText>
  );
}

function PlayersText({ text }: { readonly text: string }) {
  const isLoggedIn = useController(UserSessionController, (session) => session.isLoggedIn);
  return isLoggedIn && <PlainText text={text} />;
}

const styles = StyleSheet.create({ line: { height: gameTextHeight, justifyContent: "center" } });
