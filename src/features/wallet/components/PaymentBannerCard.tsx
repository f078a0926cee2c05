import { StyleSheet } from "react-native";
import type { BannerPlacement } from "@/core/content/BannerPlacement";
import type { CmsBanner } from "@/core/content/CmsBanner";
import { acquireNavigationDebounce } from "@/core/links/navigationDebounce";
import { openCmsLink } from "@/core/links/openCmsLink";
import { decode, readAppLink } from "@/core/links/readAppLink";
import { showUnavailableToast } from "@/core/links/showUnavailableToast";
import { BannerVideo } from "@/features/content/banners/components/BannerVideo";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { SmartImageWidget } from "@/ui_kit/pictures/SmartImageWidget";
import type { PaymentDirection, PaymentSystemModel } from "../payments/PaymentSystemModel";

interface Props {
  readonly banner: CmsBanner;
  /** Index among the banners. */
  readonly index: number;
  readonly placement: BannerPlacement;
  readonly direction: PaymentDirection;
  readonly systems: readonly PaymentSystemModel[];
  readonly onChoose: (system: PaymentSystemModel) => void;
}

/** A banner that opens a payment method, or any other link from the CMS. */
export function PaymentBannerCard(props: Props) {
  const { banner, index, placement, direction, systems, onChoose } = props;
  const { title, srcType, src, href } = banner;
  const open = () => {
    const name = findMethodName(href, direction);
    const system = systems.find((system) => system.name === name);
    if (system) return onChoose(system);
    // The link names a method of this page that the player isn't offered.
    if (name !== undefined) return showUnavailableToast();
    if (acquireNavigationDebounce())
      openCmsLink(banner, { place: direction, media: placement, index });
  };
  return (
    <CustomTapArea
      label={title || `Banner ${index + 1}`}
      // The form takes a moment to cover the banner: a second tap would open it twice.
      allowsRapidTaps={false}
      onTap={open}
      style={styles.card}
    >
      {srcType === "video" ? (
        <BannerVideo url={src} />
      ) : (
        <SmartImageWidget source={src} fit="cover" />
      )}
    </CustomTapArea>
  );
}

const otherPages = { deposit: "withdraw", withdrawal: "deposit" };

/** "card" for "…&page=deposit&selectedMethod=card", unless it's a method of the other page. */
function findMethodName(href: string, direction: PaymentDirection): string | undefined {
  const [, name] = /\bselectedMethod=([^&#]*)/.exec(href) ?? [];
  const isHere = readAppLink(href).query.get("page") !== otherPages[direction];
  return isHere && name ? decode(name) : undefined;
}

const styles = StyleSheet.create({ card: { flex: 1, borderRadius: 5, overflow: "hidden" } });
