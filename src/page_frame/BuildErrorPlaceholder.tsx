import { Component, type ReactNode } from "react";
import { reportError } from "@/core/diagnostics/reportError";
import { translate } from "@/core/localization/translate";
import { EmptyStateView } from "@/ui_kit/states/EmptyStateView";

interface Props {
  readonly where: string;
  /** A main tab can't be closed, nor can the first page: they are drawn again instead. */
  readonly onClose?: () => void;
  /** For what takes more than to be drawn again. */
  readonly onRetry?: () => void;
  readonly children: ReactNode;
}

/** Takes the place of a page that failed to draw, and offers a way on. */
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
