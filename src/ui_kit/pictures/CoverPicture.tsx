import { Image } from "expo-image";
import { StyleSheet } from "react-native";
import type { CoverPictureProps } from "./CoverPictureProps";

/** A picture that fills its parent. Hidden from screen readers: its parent needs a label. */
export const CoverPicture = ({ source, fit = "cover", isBlurred, onError }: CoverPictureProps) => (
  <Image
    source={source}
    // Clears the former picture of a recycled view while this one loads.
    recyclingKey={source}
    contentFit={fit}
    blurRadius={isBlurred ? 2.5 : 0}
    aria-hidden
    onError={onError}
    style={StyleSheet.absoluteFill}
  />
);
