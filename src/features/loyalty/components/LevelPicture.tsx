/*
 * Shows a loyalty level as a square picture: the site's image if there is one that loads, or else
 * a medal drawn as SVG. A failed image is remembered by its URL, which makes the next render fall
 * back to the medal. The medal combines an outline chosen by the brand with colours and a sign
 * chosen by the level.
 */
import { View } from "react-native";
import Svg, { Path } from "react-native-svg";
import { loyaltyValues } from "@/core/brand/loyaltyValues";
import { CoverPicture } from "@/ui_kit/pictures/CoverPicture";
import { useFailedPictures } from "@/ui_kit/pictures/useFailedPictures";
import type { LevelMedal, LoyaltyStatusLevel } from "../LoyaltyStatusLevel";

interface Props {
  readonly level: Pick<LoyaltyStatusLevel, "image" | "medal">;
  /**
   * Both width and height.
   */
  readonly size: number;
}

/** A level's picture from the site, or else the app's medal. */
export function LevelPicture({ level, size }: Props) {
  const { image, medal } = level;
  const { failed, addFailed } = useFailedPictures();
  // Since failures are kept by URL, a level with another image still gets its own attempt.
  if (image === "" || failed.includes(image)) return <Medal name={medal} size={size} />;
  return (
    <View style={{ width: size, height: size }}>
      <CoverPicture source={image} fit="contain" onError={() => addFailed(image)} />
    </View>
  );
}

function Medal({ name, size }: { readonly name: LevelMedal; readonly size: number }) {
  // The drawing keeps its 48 × 48 coordinates at any size, because the view box scales it.
  const { fill, edge, sign } = medals[name];
  return (
    <Svg width={size} height={size} viewBox="0 0 48 48" aria-hidden>
      <Path
        d={shapes[loyaltyValues.medalShape]}
        fill={fill}
        stroke={edge}
        strokeWidth={3}
        strokeLinejoin="round"
      />
      <Path
        d={sign}
        fill="none"
        stroke="#FFFFFF"
        strokeWidth={2.5}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </Svg>
  );
}

// SVG paths on a 48 × 48 grid. The colours are those of metals and stones, the same in every theme.

const shapes = {
  shield: "M24 3.5l17 5.5v14c0 11-7 17.5-17 21.5-10-4-17-10.5-17-21.5V9z",
  coin: "M24 4a20 20 0 1 1 0 40 20 20 0 0 1 0-40z",
};

/**
 * The signs are drawn as white lines without a fill, inside the outline of the medal.
 */
const star =
  "M24 15.5L26.4 20.3L31.6 21L27.8 24.7L28.7 30L24 27.5L19.3 30L20.2 24.7L16.4 21L21.6 20.3z";
const crown = "M15 30V18l5 5 4-7 4 7 5-5v12z";
/**
 * Three strokes: the closed outline, a line across at height 22, and a V that meets the lower tip
 * at 24,33.
 */
const gem = "M18 16h12l4 6-10 11-10-11zM14 22h20M20 22l4 11 4-11";

/**
 * The `Record` type demands an entry for each medal, so a new one won't compile without its
 * colours and sign.
 */
const medals: Readonly<Record<LevelMedal, { fill: string; edge: string; sign: string }>> = {
  bronze: { fill: "#B4764A", edge: "#7F4B2A", sign: star },
  silver: { fill: "#8D95A5", edge: "#5B6375", sign: star },
  gold: { fill: "#C68F26", edge: "#85580F", sign: star },
  platinum: { fill: "#4E8FA8", edge: "#2A5F78", sign: crown },
  diamond: { fill: "#5A67D8", edge: "#37409E", sign: gem },
};
