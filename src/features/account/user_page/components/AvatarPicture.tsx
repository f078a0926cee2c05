/*
 * Draws the avatar of a given path as an SVG, clipped to a circle. The drawings are held by the
 * shared `AvatarController`; a picture asks it to load them, and shows a plain circle until its
 * own drawing is there.
 */
import { memo, useEffect } from "react";
import { StyleSheet, View } from "react-native";
import Svg, { Path } from "react-native-svg";
import { useController } from "@/core/state/useController";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { AvatarController } from "../AvatarController";

interface Props {
  readonly path: string;
  /** Without it, the avatar fills its parent, which has to be a square. */
  readonly size?: number;
  readonly testID?: string;
}

/** An avatar in a circle. */
export const AvatarPicture = memo(function AvatarPicture({ path, size, testID }: Props) {
  const { surfaceVariant } = useAppTheme();
  const avatars = useController(AvatarController);
  const drawing = useController(AvatarController, (it) => it.findDrawing(path));
  // Each picture may ask, since the controller ignores calls while it is loading or done. `void`
  // keeps the promise from being returned to React, which expects a cleanup function or nothing.
  useEffect(() => void avatars.loadDrawings(), [avatars]);
  const backgroundColor = drawing?.ground ?? surfaceVariant;
  const side = size ?? "100%";
  return (
    <View
      aria-hidden
      testID={testID}
      style={[styles.circle, { width: side, height: side, backgroundColor }]}
    >
      {drawing && (
        <Svg width="100%" height="100%" viewBox="0 0 64 64">
          {drawing.layers.map(({ color, shape }) => (
            <Path key={shape} d={shape} fill={color} fillRule="evenodd" />
          ))}
        </Svg>
      )}
    </View>
  );
});

/**
 * A radius beyond half the side makes a square round.
 */
const styles = StyleSheet.create({ circle: { borderRadius: 999, overflow: "hidden" } });
