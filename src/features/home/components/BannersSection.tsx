import { PlacedBanners } from "@/features/content/banners/components/PlacedBanners";

/** The banners of the home page. */
export const BannersSection = () => <PlacedBanners placement="top" />;
