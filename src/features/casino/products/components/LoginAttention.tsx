import { translate } from "@/core/localization/translate";
import { LoginNotice } from "@/features/auth/components/LoginNotice";

/** Shown to guests in place of a product that needs a login. */
export const LoginAttention = () => (
  <LoginNotice
    title={translate("VIRTUAL_SPORT.LOGIN_ATTENTION_TITLE")}
    text={translate("VIRTUAL_SPORT.LOGIN_ATTENTION_SUBTITLE")}
  />
);
