import type { ComponentProps, ReactNode } from "react";
import type { LoadStatus } from "@/core/backend/LoadStatus";
import { manualRetries } from "@/core/backend/manualRetries";
import { translate } from "@/core/localization/translate";
import { EmptyStateView } from "./EmptyStateView";
import { findLoadState } from "./findLoadState";

interface Props {
  readonly status: LoadStatus;
  /** Whether there is no data to show, for whatever reason. */
  readonly isEmpty: boolean;
  /** A placeholder with the shape of the content. */
  readonly skeleton: ReactNode;
  /** Shown if the loaded data is empty. */
  readonly empty: ComponentProps<typeof EmptyStateView>;
  /** The title after an error. By default it says that the page didn't load. */
  readonly errorTitle?: string;
  /** The reason, if the backend gave one. */
  readonly errorText?: string;
  readonly errorTestID?: string;
  readonly retryTestID?: string;
  readonly onRetry: () => void;
  readonly children: ReactNode;
}

/** A page's content, or its state instead: skeleton, error or empty. */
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
