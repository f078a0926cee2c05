import { NavigationContext } from "@react-navigation/native";
import { useContext, useEffect } from "react";
import { holdBackButton } from "@/core/platform/holdBackButton";

/** Neither the back button nor a swipe closes the page that calls this. */
export function useNoWayBack() {
  const navigation = useContext(NavigationContext);
  useEffect(() => {
    navigation?.setOptions({ gestureEnabled: false });
    return holdBackButton();
  }, [navigation]);
}
