import { loginValues } from "@/core/brand/loginValues";
import { CountryCodeLoginWidget } from "./CountryCodeLoginWidget";
import { LoginWidget } from "./LoginWidget";

interface Props {
  /** The form is part of the menu. */
  readonly inDrawer?: boolean;
}

/** The login form of this brand. */
export function LoginForm({ inDrawer = false }: Props) {
  const variant = loginValues.loginFormVariant;
  return variant ? (
    <CountryCodeLoginWidget {...variant} inDrawer={inDrawer} />
  ) : (
    <LoginWidget inDrawer={inDrawer} />
  );
}
