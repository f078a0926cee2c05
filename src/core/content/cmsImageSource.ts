import type { JsonObject } from "@/core/backend/protocol";
import { characterIconUrl, pickCmsImageSource } from "./cmsImages";

interface ImageSource {
  /** Empty where the item has no picture. */
  readonly image: string;
  /** Tried when the first doesn't load. */
  readonly fallbackImage?: string;
}

/** The picture of a catalogue item: the modern one before the classic one. */
export function cmsImageSource(item: JsonObject): ImageSource {
  const classic = pickCmsImageSource(item);
  const modern = characterIconUrl(item.modernSrc);
  if (modern === undefined) return { image: classic };
  return { image: modern, fallbackImage: classic && classic !== modern ? classic : undefined };
}
