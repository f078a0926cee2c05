/*
 * Shows the picture of the broadcast being played for this game, with a stop button and, for live
 * games, a label on top. Below it stands the collapsed scoreboard, except for races. Without a
 * broadcast it renders nothing.
 */
import { StyleSheet, View } from "react-native";
import { isRacingSport } from "@/core/sport/catalog/isRacingSport";
import { useNotifier } from "@/core/state/useNotifier";
import { LiveLabel } from "@/features/sport/components/LiveLabel";
import type { GameSubscriptionController } from "@/features/sport/event/GameSubscriptionController";
import { StopButton } from "@/features/sport/event/video/components/StopButton";
import { StreamPlayerView } from "@/features/sport/event/video/components/StreamPlayerView";
import { usePlayingBroadcast } from "@/features/sport/event/video/usePlayingBroadcast";
import { GameTop } from "./market/GameTop";

interface Props {
  readonly gameId: number;
  readonly page: GameSubscriptionController;
}

/** A game's stream and score, fixed above the scrolling prices. */
export function GameVideo({ gameId, page }: Props) {
  // Its url is also the player's key, so a changed url mounts a new player instead of reusing the
  // old one.
  const watched = usePlayingBroadcast(gameId);
  // Undefined until the game has loaded. The scoreboard waits for it, as a race can't be told
  // apart before.
  const sportId = useNotifier(page, ({ game }) => game?.fields.sport.id);
  const isLive = useNotifier(page, ({ game }) => game?.fields.isLive === true);
  if (!watched) return null;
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
      {sportId !== undefined && !isRacingSport(sportId) && <GameTop page={page} isFolded />}
    </>
  );
}

/**
 * The height follows from the width: a picture 360 wide is 202.5 high, before the stream has sent
 * anything.
 */
const styles = StyleSheet.create({
  picture: { width: "100%", aspectRatio: 16 / 9 },
  label: { position: "absolute", top: 8, start: 8 },
});
