import type { Feature } from "./allFeatures";

export const achievements: Feature = () => undefined;
