import type { Feature } from "./allFeatures";

export const appUpdate: Feature = () => undefined;
