/*
 * Lists the entries of the CMS menu "information" that suit the player's login state, and opens
 * the one tapped. The same page serves both levels: without a groupId it shows the whole menu,
 * with one the children of that group. Both read the menu from the shared controller, so a group's
 * page gets only the id and title handed over, not its entries.
 */
import { FlatList } from "react-native";
import type { CMSMenuModel } from "@/core/content/CMSMenuModel";
import { isVisibleForLoginState } from "@/core/content/CmsVisibility";
import { handleAppLink } from "@/core/links/handleAppLink";
import { openWebPage } from "@/core/links/openWebPage";
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import type { PageProps } from "@/core/navigation/PageProps";
import { useController } from "@/core/state/useController";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { CmsMenuController } from "@/features/content/CmsMenuController";
import { useRetryOnReturn } from "@/features/content/components/useRetryOnReturn";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { LinkRow } from "@/ui_kit/rows/LinkRow";
import { PageContent } from "@/ui_kit/states/PageContent";
import { ChaptersSkeleton } from "../components/ChaptersSkeleton";

/** The list of information pages. Only its top level has groups, which open as pages of their own. */
export function InformationChaptersPage(props: PageProps<"InformationChaptersPage">) {
  const { groupId, title = translate("INFORMATION.TITLE") } = props.arguments ?? {};
  const menus = useController(CmsMenuController);
  useRetryOnReturn(menus, "information");
  const chapters = useController(CmsMenuController, () => menus.itemsFor("information"));
  const status = useController(CmsMenuController, () => menus.statusOf("information"));
  // Read through the hook, so that the list is filtered anew when the player logs in or out.
  const playerId = useController(UserSessionController, (session) => session.playerId);
  // Searches the top level only. An unknown id gives no group, and so an empty list instead of an
  // error.
  const group = chapters.find(({ id }) => id === groupId);
  const isTop = groupId === undefined;
  // Children are filtered by their own showTo; that of their group isn't looked at again here.
  const shown = (isTop ? chapters : (group?.children ?? [])).filter(({ showTo }) =>
    isVisibleForLoginState(showTo, playerId),
  );
  return (
    <>
      <MainAppBar title={title} />
      <PageContent
        status={status}
        isEmpty={shown.length === 0}
        skeleton={<ChaptersSkeleton />}
        empty={{ drawing: "magnifier", title: translate("INFORMATION.EMPTY") }}
        onRetry={() => menus.reload("information")}
      >
        <FlatList
          data={shown}
          keyExtractor={({ id }) => `${id}`}
          renderItem={({ item }) => (
            <LinkRow title={item.title} onTap={() => openChapter(item, isTop)} />
          )}
        />
      </PageContent>
    </>
  );
}

function openChapter({ id, title, type, value, children }: CMSMenuModel, isTop: boolean) {
  // Having children outweighs the type, but only at the top: an entry of type "url" with two
  // children opens as a group there, while inside a group it would follow its link. Deeper groups
  // couldn't be found by their id anyway.
  if (isTop && children.length > 0) openPage("InformationChaptersPage", { title, groupId: id });
  else if (type === "url") handleAppLink(value);
  else openWebPage(value, title);
}
