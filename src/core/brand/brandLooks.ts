import type { VectorIcon } from "@/core/content/vectorIcons";
import type { ThemeMode } from "@/core/theme/computeColors";

/** What a brand looks like: the hue of its greys, its colour, and the themes it offers. */
export interface BrandLook {
  readonly hue: number;
  readonly accent: string;
  /** The themes to choose from; the first one is the default. */
  readonly modes: readonly ThemeMode[];
  /**
   * A drawing beside the brand's name, in the brand's colour. Without one, the logo is only the name.
   */
  readonly mark?: VectorIcon;
}

const two: readonly ThemeMode[] = ["dark", "light"];
const three: readonly ThemeMode[] = ["dark", "light", "black"];

const wave: VectorIcon = {
  width: 19.6,
  height: 12.7,
  paths: [
    "M1.8 9.1C2.37 9.1 3.21 7.85 4.26 5.62C5.31 3.4 6.57 0.2 9.8 0.2C13.03 0.2 14.29 3.4 15.34 5.62" +
      "C16.39 7.85 17.23 9.1 17.8 9.1A1.7 1.7 0 0 1 17.8 12.5C14.57 12.5 13.31 9.3 12.26 7.08" +
      "C11.21 4.85 10.37 3.6 9.8 3.6C9.23 3.6 8.39 4.85 7.34 7.08C6.29 9.3 5.03 12.5 1.8 12.5" +
      "A1.7 1.7 0 0 1 1.8 9.1Z",
  ],
};

/** The look of each brand. Its editions for other countries share it. */
export const brandLooks = {
  rivolo: { hue: 260, accent: "#D80D83", modes: three, mark: wave },
  pellavo: { hue: 28, accent: "#E8590C", modes: three },
  nalvori: { hue: 215, accent: "#1D6FE0", modes: three },
  mirvanto: { hue: 150, accent: "#0E9F5B", modes: three },
  dolvesca: { hue: 340, accent: "#C2185B", modes: three },
  torbelan: { hue: 230, accent: "#3F51D9", modes: three },
  fenquilo: { hue: 45, accent: "#F2B705", modes: three },
  sarvodim: { hue: 0, accent: "#D32020", modes: three },
  jolmareto: { hue: 190, accent: "#00A7C4", modes: three },
  kestorvi: { hue: 275, accent: "#8B3FE0", modes: three },
  lumbrevo: { hue: 85, accent: "#7CB518", modes: three },
  orventesk: { hue: 205, accent: "#0B7FAB", modes: three },
  brunavelo: { hue: 20, accent: "#B4532A", modes: three },
  cazmirado: { hue: 300, accent: "#B01FB8", modes: three },
  gildorvan: { hue: 50, accent: "#D9A300", modes: two },
  hespruvio: { hue: 170, accent: "#0C9C8A", modes: two },
  ivrandelo: { hue: 245, accent: "#5A55E0", modes: two },
  nolbertiva: { hue: 355, accent: "#E23A4E", modes: two },
  plandoviro: { hue: 130, accent: "#2F9E3F", modes: two },
  quendaviro: { hue: 290, accent: "#9C36C9", modes: two },
  rustevolan: { hue: 12, accent: "#CF3E14", modes: two },
  skelmorino: { hue: 200, accent: "#2C8FD6", modes: two },
  tavrimundo: { hue: 60, accent: "#A6A100", modes: two },
  umbrasteli: { hue: 225, accent: "#34495E", modes: two },
  vostrigelo: { hue: 320, accent: "#E0409A", modes: two },
  wendrimaro: { hue: 180, accent: "#1298A0", modes: two },
  yastoverni: { hue: 35, accent: "#F08C00", modes: two },
  zilmorando: { hue: 100, accent: "#56A32B", modes: two },
} satisfies Record<string, BrandLook>;

export type BrandWord = keyof typeof brandLooks;
