import type { Feature } from "./allFeatures";

export const nft: Feature = () => undefined;
