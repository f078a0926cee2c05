import { memo, useMemo, useState } from "react";
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { WebFrame } from "@/core/platform/WebFrame";
import type { WebFrameStatus } from "@/core/platform/WebFrameProps";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { SmallButton } from "@/ui_kit/buttons/SmallButton";
import { Spinner } from "@/ui_kit/states/Spinner";
import { AppText } from "@/ui_kit/text/AppText";
import { findPlayerPage } from "../findPlayerPage";

/** The picture of a stream, from edge to edge of its parent. */
export const StreamPlayerView = memo(function StreamPlayerView({ url }: { readonly url: string }) {
  const { bannerOddsFill: backgroundColor } = useAppTheme();
  const [status, setStatus] = useState<WebFrameStatus>();
  const [attempt, setAttempt] = useState(0);
  const page = useMemo(() => findPlayerPage(url), [url]);
  const retry = () => {
    setStatus(undefined);
    setAttempt(attempt + 1);
  };
  return (
    <View style={[styles.player, { backgroundColor }]}>
      <WebFrame key={attempt} page={page} onStatus={setStatus} />
      {status !== "loaded" && (
        <View style={[styles.cover, { backgroundColor }]}>
          {status === "error" ? (
            <>
              <AppText size="small" color="textOnImage" style={styles.error}>
                {translate("BROADCAST.ERRORS.NO_STREAM")}
              </AppText>
              <SmallButton text={translate("GAME_VIEW.RETRY")} onTap={retry} />
            </>
          ) : (
            <Spinner color="onImage" />
          )}
        </View>
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  player: { flex: 1 },
  cover: {
    ...StyleSheet.absoluteFill,
    alignItems: "center",
    justifyContent: "center",
    gap: 8,
    padding: 8,
  },
  error: { textAlign: "center" },
});
