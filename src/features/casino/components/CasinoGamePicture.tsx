/*
 * Shows the first picture of a game that hasn't failed: its image, then its fallback, then an icon
 * looked up by id, and at last a plain symbol. Each failure is added to one shared list of URLs,
 * and the render that follows moves on to the next candidate. The lookup starts only once the
 * game's own pictures are used up.
 */
import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import type { CasinoGame } from "@/core/content/CasinoGame";
import { useController } from "@/core/state/useController";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { CoverPicture } from "@/ui_kit/pictures/CoverPicture";
import { useFailedPictures } from "@/ui_kit/pictures/useFailedPictures";
import { CmsGameIconCache } from "../catalog/CmsGameIconCache";

interface Props {
  /** With `id`, the game's icon is looked up and shown if these pictures don't load. */
  readonly game: Pick<CasinoGame, "image" | "fallbackImage"> & Partial<Pick<CasinoGame, "id">>;
  readonly isBlurred?: boolean;
}

/** A game's picture, with fallbacks for one that doesn't load. */
export function CasinoGamePicture({ game: { id, image, fallbackImage }, isBlurred }: Props) {
  const colors = useAppTheme();
  // Empty URLs are left out, so a game without pictures goes straight to the icon.
  const sources = [image, fallbackImage ?? ""].filter(Boolean);
  const { failed, addFailed } = useFailedPictures();
  const source = sources.find((source) => !failed.includes(source));
  return (
    <View style={[styles.ground, { backgroundColor: colors.gameCardPlaceholderFill }]}>
      {source !== undefined && (
        <CoverPicture source={source} isBlurred={isBlurred} onError={() => addFailed(source)} />
      )}
      {source === undefined && id !== undefined && (
        <GameIcon gameId={id} failed={failed} onError={addFailed} />
      )}
      {source === undefined && id === undefined && <NoPicture />}
    </View>
  );
}

interface IconProps {
  readonly gameId: string;
  /** URLs of pictures that didn't load. */
  readonly failed: readonly string[];
  readonly onError: (source: string) => void;
}

/** Looks up a game's icon, and shows it in place of the game's own pictures. */
function GameIcon({ gameId, failed, onError }: IconProps) {
  const cache = useController(CmsGameIconCache);
  // The result is kept with its game's id, because the component may be given another game while
  // it stays mounted.
  const [found, setFound] = useState<{ readonly gameId: string; readonly icon?: string }>();
  useEffect(() => {
    // A lookup can't be cancelled, so an answer that comes after a change of game or after
    // unmounting is ignored.
    let isWanted = true;
    cache.lookup(gameId).then((icon) => {
      if (isWanted) setFound({ gameId, icon });
    });
    return () => {
      isWanted = false;
    };
  }, [cache, gameId]);
  // Until the new game's lookup is done, `found` may still hold the icon of the previous one.
  const icon = found?.gameId === gameId ? found.icon : undefined;
  if (icon === undefined || failed.includes(icon)) return <NoPicture />;
  return <CoverPicture source={icon} onError={() => onError(icon)} />;
}

const NoPicture = () => <AppIcon name="casino" size={40} color="mutedBorder" />;

const styles = StyleSheet.create({
  ground: { ...StyleSheet.absoluteFill, alignItems: "center", justifyContent: "center" },
});
