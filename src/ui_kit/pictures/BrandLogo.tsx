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
  /** The address of the site's own logo, which takes the place of ours. */
  readonly picture?: string;
  /** Of the name beside the mark, in points. */
  readonly size?: number;
}

/** The brand's mark and name. */
export function BrandLogo({ picture, size = 22 }: Props) {
  return picture ? <PictureLogo source={picture} height={size * 1.2} /> : <DrawnLogo size={size} />;
}

/** As wide as it has to be, once that's known. */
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

/** The longer side of a mark is nearly as long as the name's letters are high. */
const heightOf = ({ width, height }: VectorIcon) => (0.9 * height) / Math.max(width, height);

function DrawnLogo({ size }: { readonly size: number }) {
  const colors = useAppTheme();
  // A picture with a name in it: the mark stands on the left in every language.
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
  // A long name makes do with the room that there is.
  row: { maxWidth: "100%", alignItems: "center" },
});
