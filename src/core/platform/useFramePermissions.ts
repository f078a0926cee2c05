import { useEffect, useState } from "react";
import { PermissionsAndroid } from "react-native";
import { runningPlatform } from "./runningPlatform";
import type { WebFrameProps } from "./WebFrameProps";

const { ACCESS_FINE_LOCATION, ACCESS_COARSE_LOCATION, CAMERA } = PermissionsAndroid.PERMISSIONS;

/**
 * Whether the player has been asked for the permissions that the page needs. Android's web view doesn't
 * do that properly: it never requests the camera, which photo fields need, and only the exact location,
 * for which some phones show no dialog.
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
