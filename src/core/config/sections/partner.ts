import { currentFlavor } from "@/core/brand/currentFlavor";
import { list, object, perPlatform } from "../../parsing/schemas";
import { boolean, integer, text } from "../settingSchemas";

export const partner = object({
  id: integer(Number(currentFlavor().partnerId)),
  baseUrl: perPlatform(text()), // the web host, without "https://"
  logo: text(),
  minAgeUser: (raw, path) => integer()(raw, path) || 18, // sites that name none may send 0
  socialIcons: list(), // objects with "image" and "url"
  licences: list(),
  licensePaymentsSystem: list(),
  workCountryList: list(text()), // countries in which the app can be used; empty: all
  themes: list(text()),
  // The app proves with this key that a session is genuine, instead of a CAPTCHA.
  useRecaptchaKey: { enabled: boolean(), mobileKey: text() },
});
