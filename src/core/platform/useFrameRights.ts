import { useEffect, useState } from "react";
import { PermissionsAndroid } from "react-native";
import { runningPlatform } from "./runningPlatform";
import type { WebFrameProps } from "./WebFrameProps";

const { ACCESS_FINE_LOCATION, ACCESS_COARSE_LOCATION, CAMERA } = PermissionsAndroid.PERMISSIONS;

/**
 * Whether the phone's owner has been asked for what the page needs. A web view of Android's asks for the
 * exact place alone, and some phones don't even show such a question. For photos it never asks, and a
 * field that wants one does nothing. iPhones ask by themselves, and rightly.
 */
export function useFrameRights({ allowsLocation, wantsPhotos }: WebFrameProps): boolean {
  const mustAsk = runningPlatform === "android" && Boolean(allowsLocation || wantsPhotos);
  const [isAsked, setAsked] = useState(!mustAsk);
  useEffect(() => {
    if (!mustAsk) return;
    const goOn = () => setAsked(true);
    const place = allowsLocation ? [ACCESS_FINE_LOCATION, ACCESS_COARSE_LOCATION] : [];
    // The page itself finds out what the answer was.
    PermissionsAndroid.requestMultiple([...place, ...(wantsPhotos ? [CAMERA] : [])]).then(
      goOn,
      goOn,
    );
  }, [mustAsk, allowsLocation, wantsPhotos]);
  return isAsked;
}
