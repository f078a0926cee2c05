import { Image } from "expo-image";
import { StyleSheet } from "react-native";
import type { CoverPictureProps } from "./CoverPictureProps";

/** A picture that fills its frame. It says nothing to screen readers: what holds it does. */
export const CoverPicture = ({ source, fit = "cover", isBlurred, onError }: CoverPictureProps) => (
  <Image
    source={source}
    // No other picture stands here until this one has loaded.
    recyclingKey={source}
    contentFit={fit}
    blurRadius={isBlurred ? 2.5 : 0}
    aria-hidden
    onError={onError}
    style={StyleSheet.absoluteFill}
  />
);
