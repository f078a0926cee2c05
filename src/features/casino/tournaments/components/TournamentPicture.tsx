/*
 * Shows a tournament's picture in a frame of fixed height, and an icon with a text where there is
 * no address or the picture failed to load. A load error adds the address to the failed ones,
 * which leads to the placeholder.
 */
import { Image } from "expo-image";
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { useFailedPictures } from "@/ui_kit/pictures/useFailedPictures";
import { AppText } from "@/ui_kit/text/AppText";
import type { Tournament } from "../Tournament";

interface Props {
  readonly tournament: Tournament;
  /** Makes the picture larger, for the tournament's own page. */
  readonly isLarge?: boolean;
}

/** A tournament's picture, or a text if there is none. */
export function TournamentPicture({ tournament: { image }, isLarge = false }: Props) {
  const { gameCardPlaceholderFill: backgroundColor } = useAppTheme();
  const { failed, addFailed } = useFailedPictures();
  // Failure is looked up by address, so a view that a list reuses for another tournament still
  // tries the new picture.
  return (
    <View style={[styles.frame, isLarge && styles.large, { backgroundColor }]}>
      {image === "" || failed.includes(image) ? (
        <>
          <AppIcon name="image" size={40} color="mutedBorder" />
          <AppText size="small" weight={600} color="textSecondary">
            {translate("TOURNAMENTS.NO_IMAGE_WIDGET")}
          </AppText>
        </>
      ) : (
        <Image
          source={image}
          recyclingKey={image}
          contentFit="cover"
          aria-hidden
          onError={() => addFailed(image)}
          style={StyleSheet.absoluteFill}
        />
      )}
    </View>
  );
}

/**
 * The picture fills the frame absolutely, so the frame needs its own height and clips the picture
 * to the round corners.
 */
const styles = StyleSheet.create({
  frame: {
    height: 128,
    alignItems: "center",
    justifyContent: "center",
    gap: 4,
    borderRadius: 5,
    overflow: "hidden",
  },
  large: { height: 174 },
});
