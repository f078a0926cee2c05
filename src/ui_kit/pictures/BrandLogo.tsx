import { useState } from "react";
import { StyleSheet, Text, View } from "react-native";
import { currentFlavor } from "@/core/brand/currentFlavor";
import type { VectorIcon } from "@/core/content/vectorIcons";
import { useIsRightToLeft } from "@/core/platform/useIsRightToLeft";
import { fontFamily } from "@/core/theme/typography";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { isDrawing, SmartImageWidget } from "./SmartImageWidget";
import { VectorPicture } from "./VectorPicture";

interface Props {
  /** URL of the site's own logo. Replaces the mark and name that are built into the app. */
  readonly picture?: string;
  /** Font size of the name beside the mark. */
  readonly size?: number;
}

/** The brand's mark and name. */
export function BrandLogo({ picture, size = 22 }: Props) {
  return picture ? <PictureLogo source={picture} height={size * 1.2} /> : <DrawnLogo size={size} />;
}

/** The site's own logo, whose width is set once the picture has loaded. */
function PictureLogo({ source, height }: { readonly source: string; readonly height: number }) {
  const [aspectRatio, setAspectRatio] = useState(1);
  return (
    <SmartImageWidget
      source={source}
      height={height}
      width={height * Math.min(aspectRatio, 5)}
      label={currentFlavor().word}
      isLogo
      testID={`ImageLogo_${isDrawing(source) ? "CachedSvgPicture" : "CachedNetworkImage"}`}
      onLoaded={setAspectRatio}
    />
  );
}

/** Scales the mark so that its longer side nearly matches the height of the name's letters. */
const heightOf = ({ width, height }: VectorIcon) => (0.9 * height) / Math.max(width, height);

function DrawnLogo({ size }: { readonly size: number }) {
  const colors = useAppTheme();
  // A logo isn't mirrored: the mark is on the left in every language.
  const flexDirection = useIsRightToLeft() ? "row-reverse" : "row";
  const { word: name, look } = currentFlavor();
  const { mark } = look;
  return (
    <View
      accessible
      role="img"
      aria-label={name}
      style={[styles.row, { flexDirection, gap: size / 3 }]}
    >
      {mark && <VectorPicture icon={mark} height={size * heightOf(mark)} color="accent" />}
      <Text
        aria-hidden
        allowFontScaling={false}
        numberOfLines={1}
        adjustsFontSizeToFit
        style={{
          flexShrink: 1,
          fontFamily: fontFamily(700),
          fontSize: size,
          lineHeight: size * 1.2,
          color: colors.textPrimary,
        }}
      >
        {name}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  // Lets a long name shrink to the room available.
  row: { maxWidth: "100%", alignItems: "center" },
});
