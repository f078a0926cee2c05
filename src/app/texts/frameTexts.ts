/*
 * Lists the texts of the app's shared parts, one entry for each part, in the form that features
 * use for theirs. `builtInTexts` puts these entries before those of the features, merges the
 * English objects as soon as it's loaded, and calls the functions for German or Arabic when that
 * language is loaded. A new part needs all three languages here.
 */
import backendAr from "@/core/backend/texts/ar.json";
import backendDe from "@/core/backend/texts/de.json";
import backend from "@/core/backend/texts/en.json";
import configAr from "@/core/config/texts/ar.json";
import configDe from "@/core/config/texts/de.json";
import config from "@/core/config/texts/en.json";
import feedbackAr from "@/core/feedback/texts/ar.json";
import feedbackDe from "@/core/feedback/texts/de.json";
import feedback from "@/core/feedback/texts/en.json";
import formsAr from "@/core/forms/texts/ar.json";
import formsDe from "@/core/forms/texts/de.json";
import forms from "@/core/forms/texts/en.json";
import navigationAr from "@/core/navigation/texts/ar.json";
import navigationDe from "@/core/navigation/texts/de.json";
import navigation from "@/core/navigation/texts/en.json";
import sportCatalogAr from "@/core/sport/catalog/texts/ar.json";
import sportCatalogDe from "@/core/sport/catalog/texts/de.json";
import sportCatalog from "@/core/sport/catalog/texts/en.json";
import pageFrameAr from "@/page_frame/texts/ar.json";
import pageFrameDe from "@/page_frame/texts/de.json";
import pageFrame from "@/page_frame/texts/en.json";
import captchaAr from "@/shell/captcha/texts/ar.json";
import captchaDe from "@/shell/captcha/texts/de.json";
import captcha from "@/shell/captcha/texts/en.json";
import startAr from "@/shell/startup/texts/ar.json";
import startDe from "@/shell/startup/texts/de.json";
import start from "@/shell/startup/texts/en.json";
import uiKitAr from "@/ui_kit/texts/ar.json";
import uiKitDe from "@/ui_kit/texts/de.json";
import uiKit from "@/ui_kit/texts/en.json";
import type { FeatureTexts } from "../features/Feature";

/** The texts that belong to no feature. */
export const frameTexts: readonly FeatureTexts[] = [
  {
    en: backend,
    // A function, not the object: loading German calls just the `de` functions of the entries and
    // leaves the `ar` ones alone.
    de: () => backendDe,
    ar: () => backendAr,
  },
  {
    en: config,
    de: () => configDe,
    // The keys have to match the English ones: texts.test.ts fails on a key that English lacks,
    // and on a text whose arguments in braces differ from the English ones.
    ar: () => configAr,
  },
  {
    en: feedback,
    de: () => feedbackDe,
    ar: () => feedbackAr,
  },
  {
    en: forms,
    de: () => formsDe,
    ar: () => formsAr,
  },
  {
    en: navigation,
    de: () => navigationDe,
    ar: () => navigationAr,
  },
  {
    en: sportCatalog,
    de: () => sportCatalogDe,
    ar: () => sportCatalogAr,
  },
  {
    en: captcha,
    de: () => captchaDe,
    ar: () => captchaAr,
  },
  {
    en: start,
    de: () => startDe,
    ar: () => startAr,
  },
  {
    en: pageFrame,
    de: () => pageFrameDe,
    ar: () => pageFrameAr,
  },
  {
    en: uiKit,
    de: () => uiKitDe,
    // The order of the entries doesn't matter as long as no key occurs in two of them, which
    // texts.test.ts checks with the English files.
    ar: () => uiKitAr,
  },
];
