import type { CSSProperties } from "react";
import type { CoverPictureProps } from "./CoverPictureProps";

/**
 * A picture that fills its parent. A plain `<img>`: in browsers, `expo-image` renders three times for
 * each picture, too slow when scrolling quickly through hundreds.
 */
export const CoverPicture = ({ source, fit = "cover", isBlurred, onError }: CoverPictureProps) => (
  <img
    key={source}
    src={source}
    alt=""
    decoding="async"
    onError={onError}
    style={isBlurred ? { ...fits[fit], filter: "blur(2.5px)" } : fits[fit]}
  />
);

const whole: CSSProperties = {
  position: "absolute",
  top: 0,
  left: 0,
  width: "100%",
  height: "100%",
};

const fits = {
  cover: { ...whole, objectFit: "cover" },
  contain: { ...whole, objectFit: "contain" },
} satisfies Record<string, CSSProperties>;
