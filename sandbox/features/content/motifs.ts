/**
 * A drawing for the sandbox's pictures, such as banners and achievements: SVG around the origin, about
 * 100 units in each direction.
 */
export interface Motif {
  /** Background colour, dark enough for white text. */
  readonly ground: string;
  /**
   * SVG elements without an `svg` around them. `pictures.ts` puts them into a moved and scaled
   * group as they are, without escaping.
   */
  readonly drawing: string;
  /** Moves a wide drawing towards the banner's end, so that it doesn't cover the text. */
  readonly bannerShift?: number;
}

/**
 * This and the next helpers return markup, so shapes are joined as strings. What comes later in
 * the string is painted over what came before, which makes the order of the parts below matter.
 */
const circle = (x: number, y: number, r: number, fill: string) =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="${fill}"/>`;
const path = (d: string, fill: string) => `<path d="${d}" fill="${fill}"/>`;
/**
 * Without `fill="none"`, SVG would fill the path in black, even an open one.
 */
const line = (d: string, stroke: string, width: number) =>
  `<path d="${d}" fill="none" stroke="${stroke}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`;
/**
 * Turns around the origin. SVG's y axis points down, so positive degrees turn clockwise.
 */
const turned = (degrees: number, content: string) =>
  `<g transform="rotate(${degrees})">${content}</g>`;
/**
 * Repeats a drawing around the origin. With a count of 8, the copies stand 45 degrees apart, and
 * the first one isn't turned.
 */
const ring = (count: number, draw: (index: number) => string) =>
  Array.from({ length: count }, (_, index) => turned((360 / count) * index, draw(index))).join("");

/**
 * Seven stripes, 43 wide, run from -150 to 151. The markings come after them, or the grass would
 * cover the lines.
 */
const pitch = turned(
  -18,
  [0, 1, 2, 3, 4, 5, 6]
    .map((n) => path(`M${-150 + n * 43} -110h43v220h-43z`, n % 2 ? "#19493F" : "#1E5A4D"))
    .join("") +
    line("M-128 -92h256v184h-256zM0 -92V92M-128 -48h52v96h-52M128 -48h-52v96h52", "#F2F3DC", 3) +
    `<circle r="34" fill="none" stroke="#F2F3DC" stroke-width="3"/>${circle(0, 0, 5, "#F2F3DC")}`,
);

/**
 * The tail is five bands, 12 high and 18 apart, which leaves gaps of 6. The head is painted after
 * them and hides their blunt ends.
 */
const comet =
  ["#F6A35B", "#F3C46B", "#E8735F", "#F6A35B", "#C4534B"]
    .map((fill, n) => turned(-33, path(`M-420 ${-42 + n * 18}H30v12H-420z`, fill)))
    .join("") +
  circle(36, -24, 58, "#FBE3B4") +
  circle(56, -42, 16, "#F6C98B") +
  circle(18, -4, 9, "#F6C98B") +
  circle(-60, -86, 3, "#FBE3B4") +
  circle(104, 54, 3, "#FBE3B4") +
  circle(-8, -104, 2, "#FBE3B4");

/**
 * Drawn with a radius of 40 and then scaled to `r`. The cord's start is divided by the same scale,
 * so that it hangs from y = -122 at any size: for `lantern(6, 8, 42)` it starts at -130 * 40 / 42,
 * which scaling turns back into -130, and moving by 8 gives -122. That is inside the beam of
 * `lanterns`, from -128 to -120.
 */
const lantern = (x: number, y: number, r: number) =>
  `<g transform="translate(${x} ${y}) scale(${r / 40})">${line(`M0 ${(-122 - y) * (40 / r)}V-46M0 46v34`, "#FBB04C", 4)}
<ellipse rx="40" ry="46" fill="#F4603A"/><ellipse rx="18" ry="46" fill="#FF8A4C"/>
${path("M-20 -52h40v10h-40zM-20 42h40v10h-40z", "#FBB04C")}</g>`;
const lanterns =
  path("M-700 -128h1400v8h-1400z", "#98313E") +
  lantern(-72, -30, 30) +
  lantern(6, 8, 42) +
  lantern(84, -36, 30);

/** Fills the width of any picture. */
const floor = (y: number, fill: string) => path(`M-700 ${y}h1400v400h-1400z`, fill);
/**
 * One repetition is a crest and a trough, 160 wide, so nine make 1440. The closing `h-1440` and
 * the start at `x - 720` depend on that product. `x` only shifts the crests sideways.
 */
const waves = (x: number, y: number, fill: string) =>
  path(`M${x - 720} ${y}${"q40-28 80 0t80 0".repeat(9)}v400h-1440z`, fill);

/**
 * From back to front: the waves hide the lower part of the sun, and each layer covers the one
 * behind it from its own height down.
 */
const tide =
  circle(20, 14, 60, "#EE7A45") +
  waves(0, 46, "#2B8C87") +
  waves(-20, 74, "#1F6F73") +
  waves(0, 100, "#17575E");

const harbour =
  floor(52, "#15254A") +
  path("M-104 52l16-66h36l16 66z", "#D2E5F2") +
  path("M-70 52v-66h18l16 66z", "#8FB7DA") +
  path("M-20 52v-120h50v120z", "#D2E5F2") +
  path("M6 52v-120h24v120z", "#8FB7DA") +
  path("M50 52l28-88 28 88z", "#D2E5F2") +
  path("M78 -36l28 88h-28z", "#8FB7DA") +
  line("M-98 68h56M-54 86h34M-8 78h58M72 68h26", "#8FB7DA", 4) +
  circle(96, -76, 18, "#F7E7A6");

const court =
  line("M-140 84h280M-110 84v-86a110 110 0 0 1 220 0v86M-44 84v-96h88v96", "#F4CFA4", 4) +
  `<circle cy="-12" r="44" fill="none" stroke="#F4CFA4" stroke-width="4"/>` +
  circle(62, -52, 40, "#F08A3C") +
  line("M62 -92v80M22 -52h80M36 -82q26 30 0 60M88 -82q-26 30 0 60", "#7A2E1E", 4);

/**
 * 71 threads, 20 apart, reach from -700 to 700 with both ends. `keys()` also visits the holes of
 * an empty array, which `map` alone would skip.
 */
const net =
  line("M-700 62h1400", "#F2F3DC", 5) +
  [...Array(71).keys()].map((n) => line(`M${-700 + n * 20} 62v84`, "#3E6FA8", 2)).join("") +
  [0, 1, 2, 3].map((n) => line(`M-700 ${82 + n * 20}h1400`, "#3E6FA8", 2)).join("") +
  circle(34, -18, 44, "#C6DB4C") +
  line("M0 -46q34 26 6 66M68 10q-32-24-4-66", "#F2F3DC", 5);

/**
 * The stand comes first, so that the disc hides the upper part of its legs.
 */
const wheel =
  line("M0 0l-54 118M0 0l54 118M-74 118h148", "#F9D0E4", 8) +
  `<circle r="88" fill="#523C86" stroke="#F9D0E4" stroke-width="6"/>` +
  ring(
    8,
    (n) => line("M0 0V-88", "#F9D0E4", 3) + circle(0, -88, 15, n % 2 ? "#F0479F" : "#F2C14E"),
  ) +
  circle(0, 0, 14, "#F9D0E4");

const kettle =
  floor(70, "#4A2E66") +
  path("M-62 70l14-92h92l14 92z", "#D9C6EA") +
  path("M50 26c30 4 34-30 58-36l-6-12c-34 2-40 22-56 24z", "#D9C6EA") +
  `<path d="M-40 -26a36 44 0 0 1 76 0" fill="none" stroke="#D9C6EA" stroke-width="9"/>` +
  path("M-16 -34h28v12h-28z", "#F2C14E") +
  line("M96 -36q-10-12 0-24t0-24M112 -34q-10-12 0-24", "#F5EEFB", 5);

/**
 * `line` has no parameter for dashes, so the attribute is put in before the end of its tag.
 * `replace` changes the first match only, and there is just one.
 */
const ticket = turned(
  -12,
  path("M-112 -60H112v36a20 20 0 0 0 0 40v36H-112v-36a20 20 0 0 0 0-40z", "#F8F1DC") +
    line("M44 -52v96", "#C9B98A", 3).replace("/>", ' stroke-dasharray="2 11"/>') +
    line("M-82 -30h84M-82 -6h56M-82 18h70", "#0E4F63", 8) +
    line("M62 -4l14 14 24-30", "#0FA968", 9),
);

/**
 * The ellipses go from the largest to the smallest; in reverse, the largest would cover the rest.
 * The flag has three squares in a row, an odd number, so alternating by index also alternates
 * between its two rows.
 */
const track =
  [0, 1, 2, 3, 4]
    .map(
      (n) =>
        `<ellipse cy="20" rx="${230 - n * 34}" ry="${120 - n * 20}" fill="${n % 2 ? "#B5643F" : "#A4552F"}"/>`,
    )
    .join("") +
  `<ellipse cy="20" rx="70" ry="26" fill="#3F6B3A"/>` +
  line("M-4 -98v84", "#FFFFFF", 5) +
  [0, 1, 2, 3, 4, 5]
    .map((n) =>
      path(`M${(n % 3) * 18} ${n < 3 ? -98 : -82}h18v16h-18z`, n % 2 ? "#27422A" : "#FFFFFF"),
    )
    .join("");

/**
 * `satisfies` checks the entries but keeps their names in the type. With an annotation as a
 * `Record<string, Motif>`, `MotifName` would be just `string`.
 */
export const motifs = {
  pitch: { ground: "#14392F", drawing: pitch, bannerShift: 60 },
  comet: { ground: "#1E2A5A", drawing: comet },
  lanterns: { ground: "#7A1F2B", drawing: lanterns },
  tide: { ground: "#0F3F4A", drawing: tide },
  harbour: { ground: "#243B6B", drawing: harbour },
  court: { ground: "#7A2E1E", drawing: court },
  net: { ground: "#1B3F6B", drawing: net },
  wheel: { ground: "#3B2A63", drawing: wheel },
  kettle: { ground: "#37204F", drawing: kettle },
  ticket: { ground: "#0E4F63", drawing: ticket },
  track: { ground: "#27422A", drawing: track },
} satisfies Record<string, Motif>;

/**
 * Makes a misspelt motif in `stories.ts` a compile error.
 */
export type MotifName = keyof typeof motifs;
