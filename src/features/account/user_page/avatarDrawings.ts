import type { accountValues } from "@/core/brand/accountValues";

export type AvatarFolder = (typeof accountValues.avatars)["folder"];

export interface AvatarDrawing {
  /** The colour behind the shapes. */
  readonly ground: string;
  /** One above the other, on a grid of 64. */
  readonly layers: readonly { readonly color: string; readonly shape: string }[];
}

const sets = {
  default: () => import("./avatars/default.json"),
  court: () => import("./avatars/court.json"),
  winter: () => import("./avatars/winter.json"),
  stadium: () => import("./avatars/stadium.json"),
  stripes: () => import("./avatars/stripes.json"),
} satisfies Record<AvatarFolder, unknown>;

/** All pictures of a set, in their order. `scripts/drawAvatars.ts` has drawn them. */
export async function fetchAvatarDrawings(folder: AvatarFolder): Promise<readonly AvatarDrawing[]> {
  const { shapes, pictures } = (await sets[folder]()).default;
  return pictures.map((picture) => {
    const [ground = "", ...layers] = picture.split(", ");
    const readLayer = (layer: string) => {
      const [color = "", place] = layer.split(" ");
      return { color, shape: shapes[Number(place)] ?? "" };
    };
    return { ground, layers: layers.map(readLayer) };
  });
}
