import { Image } from "expo-image";
import { useEffect, useState } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { reconnects } from "@/core/http/reconnects";
import { useIsRightToLeft } from "@/core/platform/useIsRightToLeft";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { AppIcon } from "./AppIcon";

interface Props {
  /** A URL, or a bundled picture. */
  readonly source: string | number | undefined;
  readonly fit?: "contain" | "cover" | "fill";
  /** Fills its parent by default. */
  readonly width?: number;
  readonly height?: number;
  /** For screen readers. Leave it out for decorative pictures. */
  readonly label?: string;
  /** Logos get no placeholder, neither while loading nor after a failure. */
  readonly isLogo?: boolean;
  readonly onLoaded?: (aspectRatio: number) => void;
  readonly style?: StyleProp<ViewStyle>;
  readonly testID?: string;
}

type Status = "loading" | "loaded" | "failed";

/** Whether a picture is an SVG. SVGs count as logos by default, since nearly all of them are. */
export const isDrawing = (address: string) => /\.svg$/i.test(address);

/** In points. Smaller pictures show no sign that they failed to load. */
const roomForSign = 40;

/** A picture from the content service, the site's settings or the app itself. */
export function SmartImageWidget(props: Props) {
  const { source, fit = "contain", width, height = width, label, onLoaded, style, testID } = props;
  const colors = useAppTheme();
  const side = useIsRightToLeft() ? "right" : "left";
  const [{ of, status }, setStatus] = useState<{ of: typeof source; status: Status }>({
    of: source,
    status: source ? "loading" : "failed",
  });
  if (of !== source) setStatus({ of: source, status: source ? "loading" : "failed" });
  const hasFailed = status === "failed" && Boolean(source);
  useEffect(
    () =>
      hasFailed
        ? reconnects.addListener(() => setStatus({ of: source, status: "loading" }))
        : undefined,
    [hasFailed, source],
  );

  const { isLogo = typeof source === "string" && isDrawing(source) } = props;
  return (
    <View testID={testID} style={[{ width: width ?? "100%", height: height ?? "100%" }, style]}>
      {status !== "loaded" && !isLogo && (
        <View style={[styles.placeholder, { backgroundColor: colors.gameCardPlaceholderFill }]}>
          {status === "failed" && (height ?? roomForSign) >= roomForSign && (
            <AppIcon name="image" color="mutedBorder" />
          )}
        </View>
      )}
      {status !== "failed" && (
        <Image
          source={source}
          contentFit={fit}
          contentPosition={{ [side]: 0, top: "50%" }}
          transition={300}
          accessible={label !== undefined}
          accessibilityLabel={label}
          aria-hidden={label === undefined}
          onLoad={(event) => {
            setStatus({ of: source, status: "loaded" });
            onLoaded?.(event.source.width / event.source.height);
          }}
          onError={() => setStatus({ of: source, status: "failed" })}
          style={StyleSheet.absoluteFill}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  placeholder: { ...StyleSheet.absoluteFill, alignItems: "center", justifyContent: "center" },
});
