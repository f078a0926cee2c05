import { RivePlayer, startRive } from "@/core/platform/RivePlayer";
import { readBundledFile } from "@/core/platform/readBundledFile";
import type { AppColors } from "@/core/theme/computeColors";
import type { DrawingName } from "./drawings";
import { repaint } from "./repaint";
import { rives } from "./rives";

/** A drawing's animation in the theme's colours, and the component that plays it. */
export async function loadRive(name: DrawingName, colors: AppColors) {
  await startRive();
  const file = await readBundledFile(rives[name]);
  repaint(file, colors);
  return { name, colors, file: file.buffer, RivePlayer };
}
