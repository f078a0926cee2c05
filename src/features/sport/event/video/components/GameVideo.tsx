/*
 * Shows the stream being watched on this game's page, with the live label and the stop button over
 * it and the score below. `useWatchedHere` decides whether there is a stream, and the game's state
 * comes from the page's controller.
 */
import { StyleSheet, View } from "react-native";
import { isRacingSport } from "@/core/sport/catalog/isRacingSport";
import { useNotifier } from "@/core/state/useNotifier";
import { LiveLabel } from "../../../components/LiveLabel";
import { GameTop } from "../../../components/market/GameTop";
import type { GameSubscriptionController } from "../../GameSubscriptionController";
import { useWatchedHere } from "../useWatchedHere";
import { StopButton } from "./StopButton";
import { StreamPlayerView } from "./StreamPlayerView";

/** A game's stream and score. They stay above its prices, however far the player scrolls. */
export function GameVideo({ page }: { readonly page: GameSubscriptionController }) {
  const watched = useWatchedHere(page.gameId);
  // Without a game yet, both this and `isLive` are false, so `GameTop` is rendered but the live
  // label isn't.
  const isRace = useNotifier(page, ({ game }) => !!game && isRacingSport(game.fields.sport.id));
  const isLive = useNotifier(page, ({ game }) => game?.fields.isLive === true);
  if (!watched) return null;
  // The URL is also the player's `key`, so another URL mounts a new player instead of changing the
  // address of the old one.
  return (
    <>
      <View style={styles.picture}>
        <StreamPlayerView key={watched.url} url={watched.url} />
        {isLive && (
          <View style={styles.label}>
            <LiveLabel />
          </View>
        )}
        <StopButton />
      </View>
      {!isRace && <GameTop page={page} isFolded />}
    </>
  );
}

const styles = StyleSheet.create({
  picture: { width: "100%", aspectRatio: 16 / 9 },
  label: { position: "absolute", top: 8, start: 8 },
});
