/*
 * Shows the controller's pending gifts in a carousel, and renders nothing without gifts or with
 * the site's feature turned off. The carousel reports the card it has moved to through
 * `onChanged`, and the index stored here gives the title its position. With a single gift there is
 * no title.
 */
import { useState } from "react";
import { View } from "react-native";
import { siteConfig } from "@/core/config/siteConfig";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { Carousel } from "@/ui_kit/carousel/Carousel";
import { SectionTitle } from "@/ui_kit/rows/SectionTitle";
import { LoyaltyBenefitsController } from "../../LoyaltyBenefitsController";
import { PendingGiftCard, pendingGiftHeight } from "./PendingGiftCard";

/** Milliseconds that each card gets. */
const pause = 5100;

/** The gifts to collect. Several are counted, and rotate in a carousel. */
export function PendingGifts({ place }: { readonly place: string }) {
  const gifts = useController(LoyaltyBenefitsController, (it) => it.pendingGifts.value);
  const [index, setIndex] = useState(0);
  // This return has to stay below the hooks, since React needs the same hooks in every render.
  if (gifts.length === 0 || !siteConfig().features.bonuses.nftVimbo.enabled) return null;
  // The list can shrink while the index stays: with index 2 and two gifts left, the position
  // becomes 1.
  const position = { index: Math.min(index, gifts.length - 1), count: gifts.length };
  return (
    <View>
      {gifts.length > 1 && (
        <SectionTitle
          title={translate("LOYALTY_V2.EXPLORING_NFT_COLLECTIONS")}
          position={position}
        />
      )}
      <Carousel
        items={gifts}
        keyOf={(gift) => `${gifts.indexOf(gift)} ${gift.name}`}
        renderItem={(gift) => <PendingGiftCard gift={gift} place={place} />}
        height={pendingGiftHeight}
        pause={pause}
        onChanged={setIndex}
      />
    </View>
  );
}
