import { useIsFocused, useNavigation } from "@react-navigation/native";
import { useEffect, useEffectEvent } from "react";
import { watchBackButton } from "@/core/platform/watchBackButton";

/** Takes the phone's ways back from a page: its button, and the gesture as long as it isn't free. */
export function useWayBack(goBack: () => void, isFree: boolean) {
  const isOnTop = useIsFocused();
  const navigation = useNavigation();
  const act = useEffectEvent(goBack);
  useEffect(() => {
    if (isOnTop) return watchBackButton(() => act());
  }, [isOnTop]);
  useEffect(() => navigation.setOptions({ gestureEnabled: isFree }), [navigation, isFree]);
}
