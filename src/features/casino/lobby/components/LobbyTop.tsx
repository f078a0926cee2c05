import { buildSettings } from "@/core/config/buildSettings";
import type { CasinoLobby } from "@/core/navigation/pages";
import { useController } from "@/core/state/useController";
import { BannerService } from "@/features/content/BannerService";
import { CmsBannerCarousel } from "@/features/home/components/CmsBannerCarousel";
import { NewsInTurn } from "@/ui_kit/lists/NewsInTurn";
import { lobbyTops, sectionsOf } from "./lobbySections";

interface Props {
  readonly lobby: CasinoLobby;
}

const bannersOf = {
  slots: { placement: "casino", place: "casino_slots" },
  live: { placement: "liveCasino", place: "casino_live" },
} as const;

/** What the site's editors put above the games, and what others add to it. */
export function LobbyTop({ lobby }: Props) {
  const { placement, place } = bannersOf[lobby];
  const banners = useController(BannerService, (service) => service.bannersFor(placement));
  return (
    <>
      {buildSettings.realMoneyGamingEnabled && (
        <CmsBannerCarousel banners={banners} place={place} />
      )}
      {sectionsOf(lobbyTops, lobby).map(({ id, Section }) => (
        <NewsInTurn key={id}>
          <Section lobby={lobby} />
        </NewsInTurn>
      ))}
    </>
  );
}
