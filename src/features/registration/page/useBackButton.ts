import { useIsFocused, useNavigation } from "@react-navigation/native";
import { useEffect, useEffectEvent } from "react";
import { watchBackButton } from "@/core/platform/watchBackButton";

/** Replaces what the phone's back button does. The swipe back stays only if `isFree`. */
export function useBackButton(goBack: () => void, isFree: boolean) {
  const isOnTop = useIsFocused();
  const navigation = useNavigation();
  const act = useEffectEvent(goBack);
  useEffect(() => {
    if (isOnTop) return watchBackButton(() => act());
  }, [isOnTop]);
  useEffect(() => navigation.setOptions({ gestureEnabled: isFree }), [navigation, isFree]);
}
