import { Component, type ReactNode } from "react";
import { reportError } from "@/core/diagnostics/reportError";
import { translate } from "@/core/localization/translate";
import { EmptyStateView } from "@/ui_kit/states/EmptyStateView";

interface Props {
  readonly where: string;
  /** Without it, the page only offers to try again: main tabs and the first page can't be closed. */
  readonly onClose?: () => void;
  /** What "Try again" does, if rendering the children again isn't enough. */
  readonly onRetry?: () => void;
  readonly children: ReactNode;
}

/** Error boundary of a page: replaces one that failed to render, and offers a way on. */
export class BuildErrorPlaceholder extends Component<Props, { readonly failed: boolean }> {
  override state = { failed: false };

  static getDerivedStateFromError() {
    return { failed: true };
  }

  override componentDidCatch(error: unknown) {
    reportError(error, this.props.where);
  }

  override render() {
    if (!this.state.failed) return this.props.children;
    const { onClose, onRetry = () => this.setState({ failed: false }) } = this.props;
    const action = onClose
      ? { text: translate("SHELL.PAGE_FAILED.BACK"), onTap: onClose }
      : { text: translate("NETWORK_ERROR_PAGE.RETRY"), onTap: onRetry };
    return (
      <EmptyStateView
        drawing="plug"
        title={translate("SHELL.PAGE_FAILED.TITLE")}
        text={translate("SHELL.PAGE_FAILED.TEXT")}
        action={action}
      />
    );
  }
}
