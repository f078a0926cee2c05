import { PixelRatio } from "react-native";

/**
 * The `numberOfLines` of a text that usually has `usual` lines: large letters get two more. Not by
 * `useWindowDimensions`: lists have many such texts, and a subscription in each would cost much for a
 * value that hardly ever changes.
 */
export const lineLimit = (usual = 1): number =>
  PixelRatio.getFontScale() > 1.2 ? usual + 2 : usual;
