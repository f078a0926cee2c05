/*
 * An error boundary: it renders its children until one of them throws while rendering, then
 * reports the error and shows a message with a button that calls `onClose`.
 */
import { Component, type ReactNode } from "react";
import { reportError } from "@/core/diagnostics/reportError";
import { translate } from "@/core/localization/translate";
import { EmptyStateView } from "@/ui_kit/EmptyStateView";

interface Props {
  readonly where: string;
  readonly onClose: () => void;
  readonly children: ReactNode;
}

/** Takes the place of a page that failed to draw, and offers the way back. */
export class BuildErrorPlaceholder extends Component<Props, { readonly failed: boolean }> {
  /**
   * Nothing sets this back to false, so the children are drawn again only by a new instance.
   */
  override state = { failed: false };

  static getDerivedStateFromError() {
    return { failed: true };
  }

  /**
   * Runs after the placeholder is in place, where side effects are allowed; `where` tells the
   * report which page failed.
   */
  override componentDidCatch(error: unknown) {
    reportError(error, this.props.where);
  }

  override render() {
    if (!this.state.failed) return this.props.children;
    return (
      <EmptyStateView
        drawing="plug"
        title={translate("SHELL.PAGE_FAILED.TITLE")}
        text={translate("SHELL.PAGE_FAILED.TEXT")}
        action={{ text: translate("SHELL.PAGE_FAILED.BACK"), onTap: this.props.onClose }}
      />
    );
  }
}
