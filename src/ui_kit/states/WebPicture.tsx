/*
 * Lays a cover over a WebFrame until the frame reports "loaded". The frame is mounted only once
 * the page transition is done; until then, and while no result has come, the cover holds a
 * spinner. An error status or a failed script puts the error text and a retry button there
 * instead. Retrying clears both and mounts a new frame.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { WebFrame } from "@/core/platform/WebFrame";
import type { WebFrameProps, WebFrameStatus } from "@/core/platform/WebFrameProps";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { SmallButton } from "../buttons/SmallButton";
import { AppText } from "../text/AppText";
import { Spinner } from "./Spinner";
import { useIsPageTransitionDone } from "./useIsPageTransitionDone";

interface Props extends Pick<WebFrameProps, "page" | "onConsole" | "userAgent" | "isTransparent"> {
  /** One sentence. */
  readonly errorText: string;
  /** URL of a script that the page can't work without: if it fails, so does the picture. */
  readonly scriptUrl?: string;
}

/** A third party's animation or video, in a web view. Fills its parent. */
export function WebPicture({ errorText, scriptUrl, ...frame }: Props) {
  const { bannerOddsFill: backgroundColor } = useAppTheme();
  const [status, setStatus] = useState<WebFrameStatus>();
  // Stays true without a `scriptUrl`, since `onError` then ignores every failed URL.
  const [hasScript, setHasScript] = useState(true);
  const [attempt, setAttempt] = useState(0);
  const isTransitionDone = useIsPageTransitionDone();
  // A failed script outranks the frame's own status: even if that is "loaded", the cover shows the
  // error.
  const shown = hasScript ? status : "error";
  const retry = () => {
    setStatus(undefined);
    setHasScript(true);
    // The attempt is the frame's key, so going from 0 to 1 drops the failed web view and creates a
    // new one.
    setAttempt(attempt + 1);
  };
  return (
    <View style={[styles.picture, { backgroundColor }]}>
      {isTransitionDone && (
        <WebFrame
          key={attempt}
          {...frame}
          onStatus={setStatus}
          onError={({ url }) => scriptUrl && url.startsWith(scriptUrl) && setHasScript(false)}
        />
      )}
      {shown !== "loaded" && (
        <View style={[styles.cover, { backgroundColor }]}>
          {shown === "error" ? (
            <>
              <AppText size="small" color="textOnImage" style={styles.error}>
                {errorText}
              </AppText>
              <SmallButton text={translate("LOADING.TRY_AGAIN")} onTap={retry} />
            </>
          ) : (
            <Spinner color="onImage" />
          )}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  picture: { flex: 1 },
  cover: {
    ...StyleSheet.absoluteFill,
    alignItems: "center",
    justifyContent: "center",
    gap: 8,
    padding: 8,
  },
  error: { textAlign: "center" },
});
