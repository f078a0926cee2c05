/*
 * Draws the banners that are placed at the "top".
 */
import { PlacedBanners } from "@/features/content/banners/components/PlacedBanners";

export const BannersSection = () => <PlacedBanners placement="top" />;
