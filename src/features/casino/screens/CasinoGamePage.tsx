/*
 * Picks the view by the shape of the page's arguments: those with a `catalogId` are a link, others
 * the game itself.
 */
import type { PageProps } from "@/core/navigation/PageProps";
import { LinkedGame } from "../game/components/LinkedGame";
import { PlayedGame } from "../game/components/PlayedGame";

export const CasinoGamePage = ({ arguments: game, close }: PageProps<"CasinoGamePage">) =>
  "catalogId" in game ? (
    <LinkedGame link={game} close={close} />
  ) : (
    <PlayedGame game={game} close={close} />
  );
