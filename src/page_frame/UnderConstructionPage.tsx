/*
 * Shows a placeholder with a button that closes the page. `usePage` picks it when the routes have
 * no loader for a name. On a tab the button is left out.
 */
import { translate } from "@/core/localization/translate";
import type { PageProps } from "@/core/navigation/PageProps";
import type { PageName } from "@/core/navigation/pages";
import { EmptyStateView } from "@/ui_kit/states/EmptyStateView";
import { usePageFrame } from "./PageFrame";

/** Stands in for every page that no feature has built yet. */
export function UnderConstructionPage({ close }: PageProps<PageName>) {
  const { kind } = usePageFrame();
  // Wrapped, so that nothing `onTap` may pass becomes the page's result.
  const back = { text: translate("SHELL.UNDER_CONSTRUCTION.BACK"), onTap: () => close() };
  return (
    <EmptyStateView
      drawing="cone"
      title={translate("SHELL.UNDER_CONSTRUCTION.TITLE")}
      text={translate("SHELL.UNDER_CONSTRUCTION.TEXT")}
      action={kind === "tab" ? undefined : back}
    />
  );
}
