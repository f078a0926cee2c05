import { useEffect, useState } from "react";
import { PermissionsAndroid } from "react-native";
import { runningPlatform } from "./runningPlatform";
import type { WebFrameProps } from "./WebFrameProps";

const { ACCESS_FINE_LOCATION, ACCESS_COARSE_LOCATION, CAMERA } = PermissionsAndroid.PERMISSIONS;

/**
 * Whether the player has been asked for the permissions that the page needs. Only Android has to ask
 * beforehand: its web view only requests the exact location, for which some phones show no dialog, and
 * never the camera, without which a photo field does nothing.
 */
export function useFramePermissions({ allowsLocation, wantsPhotos }: WebFrameProps): boolean {
  const mustAsk = runningPlatform === "android" && Boolean(allowsLocation || wantsPhotos);
  const [isAsked, setAsked] = useState(!mustAsk);
  useEffect(() => {
    if (!mustAsk) return;
    const goOn = () => setAsked(true);
    const place = allowsLocation ? [ACCESS_FINE_LOCATION, ACCESS_COARSE_LOCATION] : [];
    // Continues after a refusal, too: the page notices it by itself.
    PermissionsAndroid.requestMultiple([...place, ...(wantsPhotos ? [CAMERA] : [])]).then(
      goOn,
      goOn,
    );
  }, [mustAsk, allowsLocation, wantsPhotos]);
  return isAsked;
}
