import { PlacedBanners } from "./PlacedBanners";

/** The banners of the home page. */
export const BannersSection = () => <PlacedBanners placement="top" />;
