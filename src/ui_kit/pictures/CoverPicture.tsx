import { Image } from "expo-image";
import { StyleSheet } from "react-native";
import type { CoverPictureProps } from "./CoverPictureProps";

/** A picture that fills its frame. It says nothing to screen readers: what holds it does. */
export const CoverPicture = ({ source, onError }: CoverPictureProps) => (
  <Image
    source={source}
    // No other picture stands here until this one has loaded.
    recyclingKey={source}
    contentFit="cover"
    aria-hidden
    onError={onError}
    style={StyleSheet.absoluteFill}
  />
);
