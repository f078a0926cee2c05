import { whenNoOverlay } from "@/core/feedback/whenNoOverlay";
import { closeDrawerAndPopToRoot } from "@/core/navigation/closeDrawerAndPopToRoot";
import { navigator, openFirstPage, openPage } from "@/core/navigation/openPage";
import type { AppUpdateChecker } from "@/features/app_update/AppUpdateChecker";

/** Leads to an update when start-up ends after the main pages have opened. */
export async function leadToUpdate(updates: Pick<AppUpdateChecker, "checkAppUpdate">) {
  const status = await updates.checkAppUpdate();
  if (status === "needUpdate") {
    closeDrawerAndPopToRoot();
    openFirstPage("AppUpdatePage");
  }
  if (status === "recommendUpdate") {
    whenNoOverlay(() => {
      // Players on another page aren't interrupted: the menu leads to the update, too.
      if (!navigator.canGoBack()) openPage("AppUpdatePage", { isOverApp: true });
    });
  }
}
