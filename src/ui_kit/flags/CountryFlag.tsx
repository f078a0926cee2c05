import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { SvgXml } from "react-native-svg";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { useFlagDrawing } from "./useFlagDrawing";

interface Props {
  /** A country's ISO code, or a result of `countryFlagAsset`. */
  readonly code: string;
  readonly size?: number;
}

/** A round flag. Hidden from screen readers: the name beside it is enough. */
export const CountryFlag = memo(function CountryFlag({ code, size = 20 }: Props) {
  const { disabledFill: backgroundColor } = useAppTheme();
  const drawing = useFlagDrawing(code.toLowerCase());
  const frame = { width: size, height: size };
  return (
    <View
      aria-hidden
      style={[styles.disc, frame, { borderRadius: size / 2 }, !drawing && { backgroundColor }]}
    >
      {drawing && <SvgXml xml={`<svg viewBox="0 0 512 512">${drawing}</svg>`} {...frame} />}
    </View>
  );
});

const styles = StyleSheet.create({ disc: { overflow: "hidden" } });
