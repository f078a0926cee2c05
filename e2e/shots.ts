import { browseScenes } from "./shots/browseScenes";
import { componentScenes } from "./shots/componentScenes";
import { frameScenes } from "./shots/frameScenes";
import { gameScenes } from "./shots/gameScenes";
import { loginScenes } from "./shots/loginScenes";
import type { Scene } from "./shots/Scene";

/** What `npm run shots` takes pictures of, by name. Each scene opens the app once. */
export const scenes: Readonly<Record<string, Scene>> = {
  ...browseScenes,
  ...gameScenes,
  ...loginScenes,
  ...frameScenes,
  ...componentScenes,
};
