import type { ComponentProps, ReactNode } from "react";
import type { LoadStatus } from "@/core/backend/LoadStatus";
import { manualRetries } from "@/core/backend/manualRetries";
import { translate } from "@/core/localization/translate";
import { EmptyStateView } from "./EmptyStateView";
import { findLoadState } from "./findLoadState";

interface Props {
  readonly status: LoadStatus;
  /** Nothing is there to show, for whatever reason. */
  readonly isEmpty: boolean;
  /** Holds the place of what is to come, in its shape. */
  readonly skeleton: ReactNode;
  /** What the page says when there is nothing. */
  readonly empty: ComponentProps<typeof EmptyStateView>;
  /** What didn't load, where "This page" says too little. */
  readonly errorTitle?: string;
  /** Why, where somebody has told. */
  readonly errorText?: string;
  readonly errorTestID?: string;
  readonly retryTestID?: string;
  readonly onRetry: () => void;
  readonly children: ReactNode;
}

/** What takes a whole page, or whatever stands there instead: a skeleton, an error, nothing. */
export function PageContent(props: Props) {
  const { status, isEmpty, skeleton, empty, onRetry, children } = props;
  const { errorTitle = translate("LOADING.PAGE_ERROR"), errorText } = props;
  const state = findLoadState(status, isEmpty);
  if (state === "content") return children;
  if (state === "loading") return skeleton;
  if (state === "empty") return <EmptyStateView {...empty} />;
  return (
    <EmptyStateView
      drawing="plug"
      testID={props.errorTestID}
      title={errorTitle}
      text={errorText || translate("LOADING.ERROR_TEXT")}
      action={{
        text: translate("LOADING.TRY_AGAIN"),
        onTap: () => manualRetries.run(onRetry),
        testID: props.retryTestID,
      }}
    />
  );
}
