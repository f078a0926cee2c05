import { readdirSync } from "node:fs";
import { join } from "node:path";
import type { Scene } from "./scenes/Scene";

const folder = join(import.meta.dirname, "scenes");

/**
 * All scenes for `npm run shots` by name, from the files `…Scenes.ts`. Each scene starts the app once.
 */
export async function loadScenes(): Promise<Readonly<Record<string, Scene>>> {
  const files = readdirSync(folder).filter((file) => file.endsWith("Scenes.ts"));
  const modules = await Promise.all(files.map((file) => import(join(folder, file))));
  return Object.assign({}, ...modules.flatMap(Object.values));
}
