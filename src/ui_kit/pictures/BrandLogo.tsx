import { useState } from "react";
import { StyleSheet, Text, View } from "react-native";
import Svg, { Path } from "react-native-svg";
import { currentFlavor } from "@/core/brand/currentFlavor";
import { useIsRightToLeft } from "@/core/platform/useIsRightToLeft";
import { fontFamily } from "@/core/theme/typography";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { isDrawing, SmartImageWidget } from "./SmartImageWidget";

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
      label={brandName()}
      isLogo
      testID={`ImageLogo_${isDrawing(source) ? "CachedSvgPicture" : "CachedNetworkImage"}`}
      onLoaded={setAspectRatio}
    />
  );
}

const brandName = () => currentFlavor().name.split("_")[0];

function DrawnLogo({ size }: { readonly size: number }) {
  const colors = useAppTheme();
  // A picture with a name in it: the mark stands on the left in every language.
  const flexDirection = useIsRightToLeft() ? "row-reverse" : "row";
  const name = brandName();
  return (
    <View role="img" aria-label={name} style={[styles.row, { flexDirection, gap: size / 3 }]}>
      <Svg
        aria-hidden
        width={size * 0.9}
        height={size * 0.59}
        viewBox="0 0 19.6 12.7"
        fill="none"
        style={styles.mark}
      >
        <Path
          d="M1.8 10.8C5.6 10.8 6 1.9 9.8 1.9S14 10.8 17.8 10.8"
          stroke={colors.accent}
          strokeWidth={3.4}
          strokeLinecap="round"
        />
      </Svg>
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
  mark: { flexShrink: 0 },
});
