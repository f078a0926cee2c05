/*
 * Shows one category in the lobby's tab: a title that leads to the category's own tab, and its
 * first games or the state of their list. The row doesn't start the first load; the controller's
 * queue does, and the hooks bring the result here.
 */
import { View } from "react-native";
import { translate } from "@/core/localization/translate";
import type { CasinoLobby } from "@/core/navigation/pages";
import { useController } from "@/core/state/useController";
import { useNotifier } from "@/core/state/useNotifier";
import { DeferredMount } from "@/ui_kit/lists/DeferredMount";
import { SectionTitle } from "@/ui_kit/rows/SectionTitle";
import { SectionContent } from "@/ui_kit/states/SectionContent";
import { CasinoGamesPreview } from "../../components/CasinoGamesPreview";
import type { CasinoCategory } from "../CasinoCategory";
import { lobbyTypes } from "./lobbyTypes";
import { PreviewSkeleton } from "./PreviewSkeleton";

interface Props {
  readonly lobby: CasinoLobby;
  readonly category: CasinoCategory;
}

const places = { slots: "CASINO_SLOTS_LOBBY_WIDGET", live: "CASINO_LIVE_LOBBY_WIDGET" };

/** The first games of a category, and a link to all of them. */
export function CategoryRow({ lobby, category }: Props) {
  const controller = useController(lobbyTypes[lobby]);
  // The controller keeps one list per category id until the category vanishes. So this row and the
  // category's tab share their games, and what one has loaded is there for the other.
  const pages = controller.pagesOf(category);
  const games = useNotifier(pages, ({ games }) => games);
  const status = useNotifier(pages, ({ status }) => status);
  // The link finds its tab by identity, so `category` has to be an element of the controller's
  // current list.
  return (
    <View>
      <SectionTitle
        title={category.title}
        name="CasinoLobbyHeaderButton"
        onViewAll={() => controller.selectTab(controller.categories.indexOf(category))}
      />
      <SectionContent
        status={status}
        isEmpty={games.length === 0}
        skeleton={<PreviewSkeleton />}
        emptyText={translate("CASINO.NO_RESULTS_ERROR.TITLE")}
        errorText={translate("CASINO.GAMES.ERROR")}
        onRetry={pages.loadMore}
      >
        <DeferredMount isUrgent fallback={<PreviewSkeleton />}>
          <CasinoGamesPreview games={games} place={places[lobby]} />
        </DeferredMount>
      </SectionContent>
    </View>
  );
}
