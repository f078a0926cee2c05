import { Image } from "expo-image";
import { StyleSheet } from "react-native";
import type { LogoPictureProps } from "./LogoPictureProps";

/** A logo in a single colour. */
export const LogoPicture = ({ source, color }: LogoPictureProps) => (
  <Image
    aria-hidden
    source={source}
    contentFit="contain"
    tintColor={color}
    style={StyleSheet.absoluteFill}
  />
);
