import { browseScenes } from "./scenes/browseScenes";
import { componentScenes } from "./scenes/componentScenes";
import { frameScenes } from "./scenes/frameScenes";
import { gameScenes } from "./scenes/gameScenes";
import { loginScenes } from "./scenes/loginScenes";
import type { Scene } from "./scenes/Scene";

/** What `npm run shots` takes pictures of, by name. Each scene opens the app once. */
export const scenes: Readonly<Record<string, Scene>> = {
  // The longest one first.
  ...componentScenes,
  ...browseScenes,
  ...gameScenes,
  ...loginScenes,
  ...frameScenes,
};
