/*
 * Turns a link into a running game. The finder looks the catalogue id up, and its status drives a
 * page with a skeleton, an error with a retry, or a notice that the game is gone. Once there's a
 * game, `PlayedGame` replaces all of that, with launch details derived from the catalogue entry.
 */
import { useEffect } from "react";
import { trackCasinoPlayReal } from "@/core/analytics/shellEvents";
import { type CasinoGame, isOfCasino } from "@/core/content/CasinoGame";
import { translate } from "@/core/localization/translate";
import { openCasinoSlotsTab } from "@/core/navigation/mainTabOpeners";
import type { CasinoGameLaunch, CasinoGameLink } from "@/core/navigation/pages";
import { useNotifier } from "@/core/state/useNotifier";
import { usePageController } from "@/core/state/usePageController";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { PageContent } from "@/ui_kit/states/PageContent";
import { CasinoGameFinder } from "../CasinoGameFinder";
import { GameCover } from "./GameCover";
import { PlayedGame } from "./PlayedGame";

interface Props {
  readonly link: CasinoGameLink;
  readonly close: () => void;
}

/** Loads a casino game by its id in the catalogue, which is all that a link contains, and starts it. */
export function LinkedGame({ link, close }: Props) {
  const { catalogId, title, place } = link;
  // The finder is told the id here and again by the retry button, so both take the same path.
  const finder = usePageController(CasinoGameFinder, (finder) => finder.find(catalogId));
  const status = useNotifier(finder, ({ game }) => game.status);
  const game = useNotifier(finder, ({ game }) => game.value);
  // Counting is an effect, so that a mere render doesn't count a start. It runs again only for
  // another game object or place. A game with both modes counts as real, one with only `funMode`
  // isn't counted.
  useEffect(() => {
    if (game && modeOf(game) === "real") countStart(game, place);
  }, [game, place]);
  // Past this line there's no game, which is why the page below can be `isEmpty` throughout and
  // has no children.
  if (game) return <PlayedGame game={launchOf(game, title)} close={close} />;
  return (
    <>
      <MainAppBar title={title ?? translate("CASINO.TITLE")} />
      <PageContent
        status={status}
        isEmpty
        skeleton={<GameCover title={title} />}
        empty={{
          drawing: "magnifier",
          title: translate("CASINO.CASINO_FRAME.GONE.TITLE"),
          text: translate("CASINO.CASINO_FRAME.GONE.TEXT"),
          action: {
            text: translate("CASINO.CASINO_FRAME.GONE.BUTTON"),
            onTap: openCasinoSlotsTab,
          },
        }}
        errorTitle={translate("CASINO.CASINO_FRAME.ERROR.TITLE")}
        errorText={translate("CASINO.CASINO_FRAME.ERROR.TEXT")}
        onRetry={() => finder.find(catalogId)}
      >
        {null}
      </PageContent>
    </>
  );
}

/**
 * A missing link title falls back to the game's name, as the default applies to `undefined`. The
 * object is new on each render, but `PlayedGame` takes the mode only from the first, so a later
 * switch to real money isn't undone.
 */
const launchOf = (game: CasinoGame, title = game.name): CasinoGameLaunch => ({
  gameId: game.externalId,
  title,
  mode: modeOf(game),
  cover: game,
  isOfCasino: isOfCasino(game),
});

/** Games that can only be played for fun start in that mode. */
const modeOf = ({ modes }: CasinoGame) => (modes?.funMode && !modes.realMode ? "fun" : "real");

/**
 * The event gets the catalogue's `id`, whereas the launch uses `externalId`.
 */
const countStart = ({ id, extraCategoryTitle, providerTitle }: CasinoGame, place: string) =>
  trackCasinoPlayReal({
    category: extraCategoryTitle ?? "",
    gameId: id,
    place,
    provider: providerTitle,
  });
