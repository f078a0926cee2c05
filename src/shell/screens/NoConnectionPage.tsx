import { useEffect } from "react";
import { reconnects } from "@/core/http/reconnects";
import { translate } from "@/core/localization/translate";
import { openFirstPage } from "@/core/navigation/openPage";
import { useController } from "@/core/state/useController";
import { ConnectivityWatcher } from "@/features/auth/ConnectivityWatcher";
import { EmptyStateView } from "@/ui_kit/states/EmptyStateView";

const tryAgain = () => openFirstPage("LoadPage");

/**
 * The page on which start-up ends without a connection. Start-up is repeated as soon as there is one.
 */
export function NoConnectionPage() {
  const watcher = useController(ConnectivityWatcher);
  useEffect(() => {
    let wasOnline = watcher.isOnline;
    return watcher.addListener(() => {
      if (watcher.isOnline && !wasOnline) tryAgain();
      wasOnline = watcher.isOnline;
    });
  }, [watcher]);
  // Phones may report no internet although the backend can be reached.
  useEffect(() => reconnects.addListener(tryAgain), []);
  return (
    <EmptyStateView
      drawing="plug"
      title={translate("NETWORK_ERROR_PAGE.TITLE")}
      text={translate("NETWORK_ERROR_PAGE.SUB_TITLE")}
      action={{ text: translate("NETWORK_ERROR_PAGE.RETRY"), onTap: tryAgain }}
    />
  );
}
