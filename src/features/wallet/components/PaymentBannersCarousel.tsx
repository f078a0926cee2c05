/*
 * Shows the CMS banners for one payment direction, and nothing at all if there are none. The
 * direction from `useOfferedMethods` picks the placement, whose banners come from `useBanners`.
 * While the methods are loading, a skeleton stands in and the first picture is prefetched; then
 * the carousel gets the offered systems, and a card hands the tapped one to `choose`.
 */
import { Image } from "expo-image";
import { useEffect } from "react";
import { StyleSheet, View } from "react-native";
import type { TypeOf } from "@/core/state/ControllerSource";
import { useController } from "@/core/state/useController";
import { BannerService } from "@/features/content/BannerService";
import { useBanners } from "@/features/content/components/useBanners";
import { BannerCarousel, BannerSkeleton } from "@/ui_kit/carousel/BannerCarousel";
import { useSectionWait } from "@/ui_kit/states/useSectionWait";
import type { PlayerPayments } from "../payments/PlayerPayments";
import { PaymentBannerCard } from "./PaymentBannerCard";
import { useOfferedMethods } from "./useOfferedMethods";

interface Props {
  readonly type: TypeOf<PlayerPayments>;
}

/**
 * The placement is "withdraw" where the direction is "withdrawal".
 */
const placements = { deposit: "deposit", withdrawal: "withdraw" } as const;

/**
 * Shared by the skeleton and the carousel, so that the page doesn't jump when one replaces the
 * other.
 */
const aspectRatio = 2.94;

/**
 * Banners from the CMS about payment methods. They appear together with the methods, so that a tap
 * always finds the method that the banner links to.
 */
export function PaymentBannersCarousel({ type }: Props) {
  const { direction, systems, choose, isWaiting: isEarly } = useOfferedMethods(type);
  const placement = placements[direction];
  const banners = useBanners(placement);
  const isWaiting = useController(BannerService, (service) => service.isWaiting(placement));
  useSectionWait(isWaiting);
  // Otherwise, the first picture would only begin to load once the methods are there.
  const [first] = banners;
  // Undefined, and so no prefetch, once the methods are there, for a video, or without banners.
  const early = isEarly && first?.srcType !== "video" ? first?.src : undefined;
  useEffect(() => {
    if (early) Image.prefetch(early);
  }, [early]);
  // Stays below the hooks, which React needs to run in the same order in every render.
  if (banners.length === 0) return null;
  return (
    <View style={styles.section}>
      {isEarly ? (
        <BannerSkeleton aspectRatio={aspectRatio} />
      ) : (
        <BannerCarousel
          aspectRatio={aspectRatio}
          items={banners}
          keyOf={({ id }) => id}
          renderItem={(banner) => (
            <PaymentBannerCard
              {...{ banner, placement, direction, systems }}
              onChoose={choose}
              index={banners.indexOf(banner)}
            />
          )}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ section: { paddingVertical: 8 } });
