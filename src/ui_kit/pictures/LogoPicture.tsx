import { Image } from "expo-image";
import { useEffect, useState } from "react";
import { StyleSheet } from "react-native";
import { fetchText, type JsxAST, SvgAst } from "react-native-svg";
import { log } from "@/core/diagnostics/log";
import type { LogoPictureProps } from "./LogoPictureProps";

/** A logo in a single colour. If it fails to load, nothing is shown. */
export function LogoPicture(props: LogoPictureProps) {
  const { source, color } = props;
  if (/\.svg(?:\?|$)/i.test(source)) return <DrawnLogo {...props} />;
  return (
    <Image source={source} contentFit="contain" tintColor={color} style={StyleSheet.absoluteFill} />
  );
}

/**
 * On phones, SVGs with style sheets aren't supported by the image component, and many logos have one.
 */
function DrawnLogo({ source, color }: LogoPictureProps) {
  const [drawing, setDrawing] = useState<JsxAST | null>(null);
  useEffect(() => {
    let isWanted = true;
    const load = async () => {
      // Imported lazily: the CSS parser is large, and only needed for these logos.
      const [text, { parseInOneColor }] = await Promise.all([
        fetchText(source),
        import("./parseInOneColor"),
      ]);
      if (isWanted && text) setDrawing(parseInOneColor(text, color));
    };
    load().catch((error) => log("logos", `${source}: ${error}`));
    return () => {
      isWanted = false;
    };
  }, [source, color]);
  return <SvgAst ast={drawing} override={whole} />;
}

const whole = { width: "100%", height: "100%" };
