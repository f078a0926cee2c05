/*
 * Runs one location check in a hidden web view. The page is built from the check and the CMS
 * settings, its script hands over the player's data, and an answer, a load failure or the timeout
 * ends in `onEnd`. Nothing here remembers that `onEnd` was called, so it can come again while the
 * frame stays mounted.
 */
import { useEffect, useEffectEvent, useState } from "react";
import { StyleSheet, View } from "react-native";
import { CmsSettingsService } from "@/core/content/CmsSettingsService";
import { openOutsideLink } from "@/core/links/openOutsideLink";
import { WebFrame } from "@/core/platform/WebFrame";
import { useController } from "@/core/state/useController";
import { after } from "@/core/time/timers";
import { buildLocationPage } from "../buildLocationPage";
import type { LocationCheck } from "../LocationCheck";

interface Props {
  readonly check: LocationCheck;
  readonly onEnd: () => void;
}

/** In ms, the timeout of a check. */
const longestCheck = 30_000;

/** The invisible web page that runs one check. */
export function LocationFrame({ check, onEnd }: Props) {
  const config = useController(CmsSettingsService, ({ settings }) => settings?.legitimuz);
  // The initializer runs at the first render only: a later `check` or changed settings don't
  // rebuild the page.
  const [built] = useState(() => buildLocationPage(check, config));
  const end = useEffectEvent(onEnd);
  // Without a page the delay is 0, so `onEnd` still comes, but after the render instead of during
  // it.
  useEffect(() => after(built ? longestCheck : 0, () => end()), [built]);
  if (!built) return null;
  const { page, sdkUrl, script } = built;
  return (
    <View aria-hidden style={styles.frame}>
      <WebFrame
        page={page}
        script={script}
        allowsCamera
        allowsLocation
        onMessage={(name) => name === "handlerAnswer" && onEnd()}
        onError={({ url, isMainFrame }) => (isMainFrame || url === sdkUrl) && onEnd()}
        onNavigate={(url, isMainFrame) => {
          if (isMainFrame) openOutsideLink(url);
          return !isMainFrame;
        }}
        onOpenWindow={openOutsideLink}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { position: "absolute", width: 0, height: 0, overflow: "hidden" },
});
