import { useEffect, useState } from "react";
import { curves } from "./curves";
import { useMotion } from "./useMotion";

/** The style of an element that fades in and moves up by `distance`, also when it mounts. */
export function useEnterAnimation(distance: number, isThere = true) {
  const [isMounted, setMounted] = useState(false);
  useEffect(() => setMounted(true), []);
  const opacity = useMotion(isThere && isMounted ? 1 : 0, { duration: 200, curve: curves.arrive });
  const translateY = opacity.interpolate({ inputRange: [0, 1], outputRange: [distance, 0] });
  return { opacity, transform: [{ translateY }] };
}
