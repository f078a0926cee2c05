/*
 * Runs a game of virtual sports, with tabs for the providers and chips for a provider's games. The
 * providers come with the page's arguments; the page's own VirtualSportsController holds the
 * selection and loads the games. A tap calls the controller, and its notifications bring back the
 * provider, games, game and status that the page draws.
 */
import { translate } from "@/core/localization/translate";
import type { PageProps } from "@/core/navigation/PageProps";
import { useNotifier } from "@/core/state/useNotifier";
import { usePageController } from "@/core/state/usePageController";
import { ChoiceChipStrip } from "@/ui_kit/choices/ChoiceChipStrip";
import { ExpandCollapse } from "@/ui_kit/frames/ExpandCollapse";
import { VirtualGamesSkeleton } from "@/ui_kit/skeletons/casinoSkeletons";
import { PageContent } from "@/ui_kit/states/PageContent";
import { TextTabBarButton } from "@/ui_kit/tabs/TextTabBarButton";
import { virtualSportsKey } from "../game/buildVirtualSportsLaunchUrl";
import { ProductPage } from "../products/components/ProductPage";
import { VirtualGame } from "../products/components/VirtualGame";
import { VirtualSportsController } from "../products/VirtualSportsController";

/** A game of virtual sports. Above it, the player can switch to another provider or game. */
export function VirtualGamesPage({ arguments: opened, close }: PageProps<"VirtualGamesPage">) {
  const { providers, title } = opened;
  // Starts with the first provider. With an empty list nothing is selected, and the status passed
  // to PageContent is forced to "loaded", so the page shows its empty state instead of waiting for
  // a load that nobody began.
  const controller = usePageController(VirtualSportsController, ({ selectProvider }) => {
    if (providers[0]) selectProvider(providers[0]);
  });
  // Undefined before a selection; the tabs then mark the first one. The tab's index is found by
  // identity, so the controller has to keep the very object it was given: a copy would yield -1.
  const provider = useNotifier(controller, ({ selectedProvider }) => selectedProvider);
  // The chips open only for a provider of the kind "product" with at least two games, as a single
  // game leaves nothing to choose.
  const games = useNotifier(controller, ({ games }) => games.value);
  const game = useNotifier(controller, ({ selectedGame }) => selectedGame);
  const status = useNotifier(controller, ({ games }) => games.status);
  // The same two texts serve a failed load and a load without a game, which look alike to the
  // player.
  const errorTitle = translate("VIRTUAL_SPORT.GENERAL_ERROR_TITLE");
  const errorText = translate("VIRTUAL_SPORT.GENERAL_ERROR_SUBTITLE");
  return (
    <ProductPage
      title={title || translate("VIRTUAL_GAMES.TITLE")}
      balance={provider?.key === virtualSportsKey ? "sport" : "casino"}
      bar={
        <>
          {providers.length > 1 && (
            <TextTabBarButton
              isScrollable
              titles={providers.map(({ title }) => title)}
              selectedIndex={provider ? providers.indexOf(provider) : 0}
              onTap={(index) => providers[index] && controller.selectProvider(providers[index])}
            />
          )}
          <ExpandCollapse isOpen={provider?.kind === "product" && games.length > 1}>
            <ChoiceChipStrip
              items={games}
              current={game}
              labelOf={({ name }) => name}
              keyOf={({ id }) => id}
              onSelect={controller.selectGame}
            />
          </ExpandCollapse>
        </>
      }
    >
      <PageContent
        status={providers.length === 0 ? "loaded" : status}
        isEmpty={!game}
        skeleton={<VirtualGamesSkeleton />}
        empty={{ drawing: "plug", title: errorTitle, text: errorText }}
        errorTitle={errorTitle}
        errorText={errorText}
        onRetry={controller.reload}
      >
        {game && <VirtualGame game={game} close={close} />}
      </PageContent>
    </ProductPage>
  );
}
