import { StyleSheet, View } from "react-native";
import { useController } from "@/core/state/useController";
import { BannerService } from "@/features/content/BannerService";
import { BannerCarousel, BannerSkeleton } from "@/ui_kit/carousel/BannerCarousel";
import type { PaymentDirection, PaymentSystemModel } from "../payments/PaymentSystemModel";
import { PaymentBannerCard } from "./PaymentBannerCard";

interface Props {
  readonly direction: PaymentDirection;
  /** Those that the player can choose here: banners may lead to them. */
  readonly systems: readonly PaymentSystemModel[];
  readonly onChoose: (system: PaymentSystemModel) => void;
}

const placements = { deposit: "deposit", withdrawal: "withdraw" } as const;

const aspectRatio = 2.94;

/** What the site's editors say of ways to pay. It comes with the methods, so each tap finds its own. */
export function PaymentBannersCarousel({ direction, systems, onChoose }: Props) {
  const placement = placements[direction];
  const banners = useController(BannerService, (service) => service.bannersFor(placement));
  const isWaiting = useController(BannerService, (service) => service.isWaiting(placement));
  if (systems.length === 0 || (!isWaiting && banners.length === 0)) return null;
  return (
    <View style={styles.section}>
      {isWaiting ? (
        <BannerSkeleton aspectRatio={aspectRatio} />
      ) : (
        <BannerCarousel
          aspectRatio={aspectRatio}
          items={banners}
          keyOf={({ id }) => id}
          renderItem={(banner) => (
            <PaymentBannerCard
              {...{ banner, direction, systems, onChoose }}
              index={banners.indexOf(banner)}
            />
          )}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ section: { paddingVertical: 8 } });
