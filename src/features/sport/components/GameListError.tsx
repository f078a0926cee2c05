/*
 * Fills the empty-state view with the texts of a failed load and leaves the retry to the caller
 * through `onRetry`.
 */
import { translate } from "@/core/localization/translate";
import { EmptyStateView } from "@/ui_kit/EmptyStateView";

export function GameListError({ onRetry }: { readonly onRetry: () => void }) {
  return (
    <EmptyStateView
      drawing="plug"
      title={translate("SPORT.ERROR")}
      text={translate("SPORT.ERROR_TEXT")}
      action={{ text: translate("SPORT.TRY_AGAIN"), onTap: onRetry }}
    />
  );
}
