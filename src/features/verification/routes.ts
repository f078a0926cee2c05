/*
 * Maps the names by which pages are opened to functions that load them. Each imports its screen's
 * module when called, so the code of a screen isn't needed before its page opens. Renaming a key
 * means changing the callers that open the page by it.
 */
import type { Routes } from "@/core/navigation/PageProps";

export const verificationRoutes: Routes = {
  DocumentsPage: async () => (await import("./screens/DocumentsPage")).DocumentsPage,
  IdNowVerificationPage: async () =>
    (await import("./screens/IdNowVerificationPage")).IdNowVerificationPage,
  VerificationFormPage: async () =>
    (await import("./screens/VerificationFormPage")).VerificationFormPage,
  GamStopPage: async () => (await import("./screens/GamStopPage")).GamStopPage,
  GeolocationVerificationPage: async () =>
    (await import("./screens/GeolocationVerificationPage")).GeolocationVerificationPage,
  SportBlockerSheet: async () => (await import("./screens/SportBlockerSheet")).SportBlockerSheet,
  UkDocumentCheckPage: async () =>
    (await import("./screens/UkDocumentCheckPage")).UkDocumentCheckPage,
};
