/*
 * Gathers from three controllers, the site's configuration and the game's own fields which extras
 * a game has, and draws a small icon for each. The icon names serve as the keys of one record,
 * which is then filtered for what applies; the same names lead to the test ids.
 */
import { memo } from "react";
import { siteConfig } from "@/core/config/siteConfig";
import { isDudBuilderAvailableForGame } from "@/core/sport/dudBuilders";
import type { GameFields } from "@/core/sport/GameModel";
import { useController } from "@/core/state/useController";
import { AppIcon, type IconName } from "@/ui_kit/pictures/AppIcon";
import { PartnerStreamsController } from "../event/video/PartnerStreamsController";
import { BoostedSelectionsController } from "../featured/BoostedSelectionsController";
import { DudInsightsController } from "../lists/DudInsightsController";

/** The icons for streams have another test id for live games. */
function testNameOf(icon: IconName, isLive: boolean): string {
  // The brackets are part of the id: a live game's video icon ends in "broadcastIcon_(Live)".
  // Icons without a case below, such as boost and hint, use their own name.
  const when = isLive ? "(Live)" : "(Today/PreMatch)";
  if (icon === "video") return `broadcastIcon_${when}`;
  if (icon === "flash") return `fastTvIcon_${when}`;
  if (icon === "cloud") return "dudCloudIcon";
  return icon === "betBuilder" ? "dudBuilderIcon" : icon;
}

/** Icons for what a game has besides its prices: video, boosted prices, a bet builder, hints … */
export const GameBadges = memo(function GameBadges({ fields }: { readonly fields: GameFields }) {
  const { id: gameId, isLive } = fields;
  // One value for both kinds of stream, so a game never shows two stream icons: if it has both,
  // flash wins over video.
  const stream = useController(PartnerStreamsController, (all) => {
    if (all.isFastTvStream(gameId)) return "flash";
    return all.hasVideoStream(gameId) ? "video" : undefined;
  });
  const isBoosted = useController(BoostedSelectionsController, ({ boostedByGame }) =>
    boostedByGame.has(gameId),
  );
  const hasHints = useController(DudInsightsController, (all) => all.shouldShowDudInsights(fields));
  // The order here is the order on screen, since Object.keys keeps it. The cloud icon needs both
  // the site's switch and the competition's flag.
  const badges: Readonly<Partial<Record<IconName, boolean>>> = {
    video: stream === "video",
    flash: stream === "flash",
    boost: isBoosted,
    cloud: siteConfig().features.dudCloud && fields.competition.isCloudAvailable,
    betBuilder: isDudBuilderAvailableForGame(fields),
    hint: hasHints,
  };
  return (Object.keys(badges) as IconName[])
    .filter((icon) => badges[icon])
    .map((icon) => (
      <AppIcon
        key={icon}
        name={icon}
        size={16}
        color="iconSecondary"
        testID={`GameCardStatRow_${testNameOf(icon, isLive)}`}
      />
    ));
});
