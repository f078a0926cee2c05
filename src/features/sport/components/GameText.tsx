import { useState } from "react";
import { StyleSheet, View } from "react-native";
import type { GameFields } from "@/core/sport/GameModel";
import { isListedLive } from "@/core/sport/isListedLive";
import { useController } from "@/core/state/useController";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { AppText } from "@/ui_kit/text/AppText";
import { useLeftToRight } from "@/ui_kit/text/useLeftToRight";
import { isHiddenFromGuests } from "./teamScore";
import { textBeyondScore } from "./textBeyondScore";

/**
 * Details of the score, such as sets and points: "(6:4) 30:15". Whether the card has a line for them is
 * decided on mount, so that the prices below don't move. Live games always have one, since football gets
 * such a text only in the second half. A game that starts while its card is visible gets none.
 */
export function GameText({ game }: { readonly game: GameFields }) {
  const text = textBeyondScore(game);
  const [hasLine] = useState(text !== "" || isListedLive(game));
  if (!hasLine) return null;
  const Text = isHiddenFromGuests(game) ? PlayersText : PlainText;
  return (
    <View style={styles.line}>
      <Text text={text} />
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

const styles = StyleSheet.create({
  line: { height: gameTextHeight, alignItems: "flex-end", justifyContent: "center" },
});
