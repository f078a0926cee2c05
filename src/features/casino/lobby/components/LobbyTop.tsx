/*
 * Stacks the banners, which need a build with real-money gaming, above the sections that
 * `lobbyTops` has for the lobby. Section ids serve as keys, so they have to be unique within that
 * table.
 */
import { buildSettings } from "@/core/config/buildSettings";
import type { CasinoLobby } from "@/core/navigation/pages";
import { PlacedBanners } from "@/features/content/banners/components/PlacedBanners";
import { CollapseWhenHidden } from "@/ui_kit/frames/CollapseWhenHidden";
import { QueuedUpdates } from "@/ui_kit/lists/QueuedUpdates";
import { lobbyTops, sectionsOf } from "./lobbySections";

interface Props {
  readonly lobby: CasinoLobby;
}

/**
 * Each entry is spread into `PlacedBanners`, so its keys have to be names of that component's
 * props.
 */
const bannersOf = {
  slots: { placement: "casino", place: "casino_slots" },
  live: { placement: "liveCasino", place: "casino_live" },
} as const;

/** The editors' banners and other features' sections, above the games. */
export const LobbyTop = ({ lobby }: Props) => (
  <>
    {buildSettings.realMoneyGamingEnabled && (
      <CollapseWhenHidden>
        <PlacedBanners {...bannersOf[lobby]} />
      </CollapseWhenHidden>
    )}
    {sectionsOf(lobbyTops, lobby).map(({ id, Section }) => (
      <QueuedUpdates key={id}>
        <Section lobby={lobby} />
      </QueuedUpdates>
    ))}
  </>
);
