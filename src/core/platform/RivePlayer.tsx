import { RiveRuntime, RiveView, type RiveViewRef, useRiveFile } from "@rive-app/react-native";
import { useEffect, useRef, useState } from "react";
import { StyleSheet } from "react-native";
import { after } from "@/core/time/timers";
import type { RivePlayerProps } from "./RivePlayerProps";

/** In ms. Android goes on drawing an animation that has ended, so it's paused after this time. */
const longest = 5000;

/** Has to be done before the first animation. */
export const startRive = (): Promise<unknown> => RiveRuntime.initialize();

/** Plays the file's state machine. Fills its parent. */
export function RivePlayer({ file, isPaused, onShown, onFailed }: RivePlayerProps) {
  const { riveFile } = useRiveFile(file);
  const view = useRef<RiveViewRef>(null);
  const [isOver, setOver] = useState(false);
  const isStill = isPaused || isOver;

  useEffect(() => {
    if (isPaused) return;
    // Android drops the picture while other pages cover it, and draws a new one only while it plays.
    setOver(false);
    return after(longest, () => setOver(true));
  }, [isPaused]);
  useEffect(() => {
    if (isStill) view.current?.pause();
    else view.current?.play();
  }, [isStill]);

  function watch(next: RiveViewRef) {
    view.current = next;
    // The view is ready a moment before its picture is there.
    const show = (isReady: boolean) => isReady && after(100, onShown);
    next.awaitViewReady().then(show, () => undefined);
  }
  if (!riveFile) return null;
  return (
    <RiveView
      file={riveFile}
      hybridRef={{ f: watch }}
      // A file without a state machine, for instance. Android says so after its first, empty picture.
      onError={({ message }) => onFailed(message)}
      style={StyleSheet.absoluteFill}
    />
  );
}
