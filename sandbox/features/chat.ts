import type { Feature } from "./allFeatures";

export const chat: Feature = () => undefined;
