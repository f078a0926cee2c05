import { currentFlavor } from "@/core/brand/currentFlavor";
import { group, list, perPlatform } from "../../parsing/kinds";
import { flag, integer, text } from "../settingKinds";

export const partner = group({
  id: integer(Number(currentFlavor().partnerId)),
  baseUrl: perPlatform(text()), // the web host, without "https://"
  logo: text(),
  minAgeUser: integer(),
  socialIcons: list(), // objects with "image" and "url"
  licences: list(),
  licensePaymentsSystem: list(),
  workCountryList: list(text()), // empty: everywhere
  themes: list(text()),
  useRecaptchaKey: { enabled: flag(), mobileKey: text() }, // proves sessions in place of CAPTCHAs
});
