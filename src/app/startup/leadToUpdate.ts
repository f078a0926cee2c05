import { whenNoOverlay } from "@/core/feedback/whenNoOverlay";
import { closeDrawerAndPopToRoot } from "@/core/navigation/closeDrawerAndPopToRoot";
import { navigator, openFirstPage, openPage } from "@/core/navigation/openPage";
import type { AppUpdateChecker } from "@/features/app_update/AppUpdateChecker";

/** For a start that ends while the player already looks at the main pages. */
export async function leadToUpdate(updates: Pick<AppUpdateChecker, "checkAppUpdate">) {
  const status = await updates.checkAppUpdate();
  if (status === "needUpdate") {
    closeDrawerAndPopToRoot();
    openFirstPage("AppUpdatePage");
  }
  if (status === "recommendUpdate") {
    whenNoOverlay(() => {
      // Whoever is about something finds the way in the menu.
      if (!navigator.canGoBack()) openPage("AppUpdatePage", { isOverApp: true });
    });
  }
}
