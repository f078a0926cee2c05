import { translate } from "@/core/localization/translate";
import { openFirstPage } from "@/core/navigation/openPage";
import { EmptyStateView } from "@/ui_kit/EmptyStateView";

/** Where start-up ends without a connection. */
export function NoConnectionPage() {
  return (
    <EmptyStateView
      drawing="plug"
      title={translate("NETWORK_ERROR_PAGE.TITLE")}
      text={translate("NETWORK_ERROR_PAGE.SUB_TITLE")}
      action={{
        text: translate("NETWORK_ERROR_PAGE.RETRY"),
        onTap: () => openFirstPage("LoadPage"),
      }}
    />
  );
}
