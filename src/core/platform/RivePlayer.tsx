import { RiveRuntime, RiveView, type RiveViewRef, useRiveFile } from "@rive-app/react-native";
import { useEffect, useEffectEvent, useRef, useState } from "react";
import { StyleSheet } from "react-native";
import { after } from "@/core/time/timers";
import type { RivePlayerProps } from "./RivePlayerProps";

/** In ms. The view is ready before its picture is there. Our drawings don't move until then. */
const startTime = 250;

/** In ms. Some animations would never end. */
const longest = 5000;

/** Has to be done before the first animation. */
export const startRive = (): Promise<unknown> => RiveRuntime.initialize();

/** Plays the file's state machine. Fills its parent. */
export function RivePlayer({ file, onShown, onFailed }: RivePlayerProps) {
  const { riveFile } = useRiveFile(file);
  const view = useRef<RiveViewRef>(null);
  const [isReady, setReady] = useState(false);
  const showShown = useEffectEvent(onShown);

  useEffect(() => {
    if (isReady) return after(startTime, () => showShown());
  }, [isReady]);
  useEffect(() => after(longest, () => view.current?.pause()), []);

  function watch(next: RiveViewRef) {
    view.current = next;
    next.awaitViewReady().then(setReady, () => undefined);
  }
  if (!riveFile) return null;
  return (
    <RiveView
      file={riveFile}
      hybridRef={{ f: watch }}
      onError={({ message }) => onFailed(message)}
      style={StyleSheet.absoluteFill}
    />
  );
}
