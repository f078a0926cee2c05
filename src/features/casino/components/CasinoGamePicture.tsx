import { StyleSheet, View } from "react-native";
import type { CasinoGame } from "@/core/content/CasinoGame";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { CoverPicture } from "@/ui_kit/pictures/CoverPicture";
import { useFailedPictures } from "@/ui_kit/pictures/useFailedPictures";
import { GameIcon, NoPicture } from "./GameIcon";

interface Props {
  /** With its id, a game without a picture that loads may still have an icon. */
  readonly game: Pick<CasinoGame, "image" | "fallbackImage"> & Partial<Pick<CasinoGame, "id">>;
  readonly isBlurred?: boolean;
}

/** The picture of a casino game, or the next best where that doesn't load. */
export function CasinoGamePicture({ game: { id, image, fallbackImage }, isBlurred }: Props) {
  const colors = useAppTheme();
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

const styles = StyleSheet.create({
  ground: { ...StyleSheet.absoluteFill, alignItems: "center", justifyContent: "center" },
});
