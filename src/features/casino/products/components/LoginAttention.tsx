import { translate } from "@/core/localization/translate";
import { openLoginPage } from "@/core/navigation/loginPages";
import { EmptyStateView } from "@/ui_kit/states/EmptyStateView";

/** In place of a product that guests can't play. */
export const LoginAttention = () => (
  <EmptyStateView
    drawing="person"
    title={translate("VIRTUAL_SPORT.LOGIN_ATTENTION_TITLE")}
    text={translate("VIRTUAL_SPORT.LOGIN_ATTENTION_SUBTITLE")}
    action={{ text: translate("APP_BAR_BALANCE_BUTTON.LOGIN"), onTap: () => openLoginPage() }}
  />
);
