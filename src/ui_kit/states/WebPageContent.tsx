import { type ReactNode, useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { isWebAddress } from "@/core/links/isWebAddress";
import { translate } from "@/core/localization/translate";
import { openWebPages } from "@/core/platform/openWebPages";
import { WebFrame } from "@/core/platform/WebFrame";
import type { WebFrameProps } from "@/core/platform/WebFrameProps";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { WebPageSkeleton } from "../skeletons/accountSkeletons";
import { EmptyStateView } from "./EmptyStateView";
import { useIsPageTransitionDone } from "./useIsPageTransitionDone";

interface Props extends WebFrameProps {
  /** Holds the place of the page until there is something to see. */
  readonly skeleton?: ReactNode;
  /** What to say when it didn't load, where the usual words say too little. */
  readonly error?: { readonly title: string; readonly text: string };
  /** The player tries again: now the page may get another address. */
  readonly onRetry?: () => void;
  /** Nobody looks at it, or there's only something to read: what web pages leave on the phone can go. */
  readonly isIdle?: boolean;
  readonly testID?: string;
}

/** A web page inside a page of the app, or whatever stands there instead: a skeleton, an error. */
export function WebPageContent(props: Props) {
  const {
    skeleton = <WebPageSkeleton />,
    error,
    onRetry,
    isIdle = false,
    testID,
    ...frame
  } = props;
  const { pageBackground: backgroundColor } = useAppTheme();
  const address = "url" in frame.page ? frame.page.url : frame.page.baseUrl;
  const [status, setStatus] = useState<"loading" | "loaded" | "error">("loading");
  const [attempt, setAttempt] = useState(0);
  const isTransitionDone = useIsPageTransitionDone();
  useEffect(() => (isIdle ? undefined : openWebPages.add()), [isIdle]);

  const isPage = isWebAddress(address);
  const shown = isPage ? status : "error";
  const retry = () => {
    setStatus("loading");
    setAttempt(attempt + 1);
    onRetry?.();
  };
  return (
    <View testID={testID} style={styles.frame}>
      {isTransitionDone && isPage && (
        <View aria-hidden={shown !== "loaded"} style={styles.frame}>
          <WebFrame
            key={attempt}
            {...frame}
            onStatus={(next) => {
              setStatus(next);
              frame.onStatus?.(next);
            }}
          />
        </View>
      )}
      {shown !== "loaded" && (
        <View style={[StyleSheet.absoluteFill, { backgroundColor }]}>
          {shown === "loading" ? (
            skeleton
          ) : (
            <EmptyStateView
              drawing="plug"
              title={error?.title ?? translate("LOADING.PAGE_ERROR")}
              text={error?.text ?? translate("LOADING.ERROR_TEXT")}
              action={{ text: translate("LOADING.TRY_AGAIN"), onTap: retry }}
            />
          )}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ frame: { flex: 1 } });
