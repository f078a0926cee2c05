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
  /** Shown until the page has loaded. */
  readonly skeleton?: ReactNode;
  /** Replaces the default error texts. */
  readonly error?: { readonly title: string; readonly text: string };
  /** Called when the player tries again. You can now pass another address. */
  readonly onRetry?: () => void;
  /** Whether the page is hidden or only shows text. Its cookies and files may then be deleted. */
  readonly isIdle?: boolean;
  readonly testID?: string;
}

/** A web page inside a page of the app, or its state instead: skeleton or error. */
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
