import { translate } from "@/core/localization/translate";
import { LoginNotice } from "@/features/auth/components/LoginNotice";

/** In place of a product that guests can't play. */
export const LoginAttention = () => (
  <LoginNotice
    title={translate("VIRTUAL_SPORT.LOGIN_ATTENTION_TITLE")}
    text={translate("VIRTUAL_SPORT.LOGIN_ATTENTION_SUBTITLE")}
  />
);
