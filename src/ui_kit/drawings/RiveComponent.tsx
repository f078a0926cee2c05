import { type ReactNode, useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { log } from "@/core/diagnostics/log";
import { useWhileUncovered } from "@/core/navigation/ViewVisibility";
import { useReducedMotion } from "@/core/platform/useReducedMotion";
import type { AppColors } from "@/core/theme/computeColors";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { after } from "@/core/time/timers";
import type { DrawingName } from "./drawings";

/** In ms. What a page needs by itself is loaded first, and many empty pages are gone by then. */
const loadDelay = 500;

interface Props {
  /** The name of a file in `assets/rives/`. */
  readonly name: DrawingName;
  readonly width: number;
  readonly height: number;
  /** Its first picture, which stays where nothing can or should move. */
  readonly children: ReactNode;
}

/** A vector animation in the theme's colours. Nobody waits for it: it takes over once it's loaded. */
export function RiveComponent({ name, width, height, children }: Props) {
  const colors = useAppTheme();
  const isReduced = useReducedMotion();
  const [isUncovered, setUncovered] = useState(false);
  useWhileUncovered(() => {
    setUncovered(true);
    return () => {
      setUncovered(false);
      // Android drops the picture of a covered page. On return, the drawing stands there again.
      setLoaded(undefined);
    };
  });

  const [loaded, setLoaded] = useState<Awaited<ReturnType<typeof load>>>();
  const [shown, setShown] = useState<typeof loaded>();
  const [failed, setFailed] = useState<typeof loaded>();
  const isCurrent = loaded?.name === name && loaded.colors === colors && !isReduced;
  const animation = isCurrent && loaded !== failed ? loaded : undefined;
  const isMissing = isUncovered && !isReduced && !isCurrent;
  useEffect(() => {
    if (!isMissing) return;
    let isWanted = true;
    const stop = after(loadDelay, () => {
      load(name, colors).then(
        (next) => isWanted && setLoaded(next),
        // Without a connection, for instance. The page tries again when players return to it.
        (error) => log("animations", `${name}: ${error}`),
      );
    });
    return () => {
      isWanted = false;
      stop();
    };
  }, [isMissing, name, colors]);

  return (
    <View
      aria-hidden
      testID={`RiveComponent_assets/rives/${name}.riv`}
      style={[styles.frame, { width, height }]}
    >
      {(!animation || shown !== animation) && children}
      {animation && (
        <animation.RivePlayer
          file={animation.file}
          onShown={() => setShown(animation)}
          onFailed={(reason) => {
            log("animations", `${name}: ${reason}`);
            setFailed(animation);
          }}
        />
      )}
    </View>
  );
}

/** The library comes with the first animation. */
const load = async (name: DrawingName, colors: AppColors) =>
  (await import("./loadRive")).loadRive(name, colors);

// On a low screen, it leaves the room to the texts.
const styles = StyleSheet.create({ frame: { flexShrink: 1, pointerEvents: "none" } });
