/*
 * `Pressable` itself tracks the press here, so its style callback adds the highlight and the fade
 * without any state or animated value.
 */
import { Pressable } from "react-native";
import { linkKeys } from "../buttons/linkKeys";
import { cssTransition } from "./cssTransition";
import type { PressFadeProps } from "./PressFade";

/**
 * The transition belongs to the pressed style alone: the opacity takes 100 ms to fall, but jumps
 * back on release.
 */
const pressedFade = [cssTransition("opacity", 100), { opacity: 0.7 }];

/** A pressable that fades to 70 % while pressed. */
export function PressFade({ dims, highlight, style, ...rest }: PressFadeProps) {
  return (
    <Pressable
      {...(rest.role === "link" && linkKeys)}
      {...rest}
      style={({ pressed }) => [
        style,
        pressed && highlight !== undefined && { backgroundColor: highlight },
        pressed && dims && pressedFade,
      ]}
    />
  );
}
