import type { CSSProperties } from "react";
import type { CoverPictureProps } from "./CoverPictureProps";

/**
 * A picture that fills its frame. The library that draws it on phones renders three times for one
 * picture here, which a quick scroll through hundreds can't afford.
 */
export const CoverPicture = ({ source, onError }: CoverPictureProps) => (
  <img key={source} src={source} alt="" decoding="async" onError={onError} style={cover} />
);

const cover: CSSProperties = {
  position: "absolute",
  top: 0,
  left: 0,
  width: "100%",
  height: "100%",
  objectFit: "cover",
};
