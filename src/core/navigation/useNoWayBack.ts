import { NavigationContext } from "@react-navigation/native";
import { useContext, useEffect } from "react";
import { watchBackButton } from "@/core/platform/watchBackButton";

/** Neither the back button nor a swipe closes the page that calls this. */
export function useNoWayBack() {
  const navigation = useContext(NavigationContext);
  useEffect(() => {
    navigation?.setOptions({ gestureEnabled: false });
    return watchBackButton(() => undefined);
  }, [navigation]);
}
