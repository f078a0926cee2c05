/** Background, second tone, main figure, highlight. */
type Colors = readonly [string, string, string, string];

/**
 * Each row follows the order of `Colors`. `drawGame` picks a row by number, so adding, removing or
 * moving rows recolours existing games.
 */
const palettes: readonly Colors[] = [
  ["#1E2A5A", "#31407E", "#F6A35B", "#FBE3B4"],
  ["#0F3D2E", "#1C5A45", "#C8372D", "#E8C878"],
  ["#7A1F2B", "#98313E", "#F4603A", "#FBB04C"],
  ["#23302B", "#2D453C", "#DCC88F", "#F2643C"],
  ["#243B6B", "#15254A", "#8FB7DA", "#D2E5F2"],
  ["#DDE6C8", "#3A553E", "#D7443A", "#7C3D87"],
  ["#F3D9A0", "#2B8C87", "#E9643A", "#FBF0D2"],
  ["#C9553C", "#A93E2C", "#F4CFA4", "#5A1E18"],
  ["#3B2A63", "#523C86", "#F0479F", "#F9D0E4"],
  ["#0E4F63", "#0A3A4A", "#F2C14E", "#F8F1DC"],
];

/**
 * Returns bare SVG shapes for a surface of 366 by 256. The motifs leave out the first colour,
 * because `drawGame` has already filled the background with it. Later shapes cover earlier ones,
 * so their order matters.
 */
type Draw = (colors: Colors) => string;

const circle = (x: number, y: number, r: number, fill: string) =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="${fill}"/>`;
const path = (d: string, fill: string) => `<path d="${d}" fill="${fill}"/>`;
/**
 * Passes evenly spaced angles, such as 0, 30, 60 for a count of 12. The callback has to apply the
 * rotation itself.
 */
const ring = (count: number, draw: (turn: number, index: number) => string) =>
  Array.from({ length: count }, (_, index) => draw((360 / count) * index, index)).join("");

/**
 * The four stripes start 22 apart at the left and end 14 apart, so they converge. The large circle
 * is drawn after them to hide their ends.
 */
const comet: Draw = ([, second, main, light]) =>
  [0, 1, 2, 3]
    .map((n) => path(`M-10 ${210 + n * 22} L250 ${72 + n * 14} v10 L-10 ${226 + n * 22}z`, main))
    .join("") +
  circle(256, 92, 52, light) +
  circle(272, 76, 14, main) +
  circle(240, 108, 9, main) +
  circle(70, 50, 4, light) +
  circle(140, 34, 3, light) +
  circle(330, 200, 4, second);

/**
 * Of 16 steps of 22.5 degrees, only the even ones draw a wedge, which leaves eight wedges with
 * gaps of about the same width. The next circle covers their inner part, up to radius 76.
 */
const roulette: Draw = ([, second, main, light]) =>
  circle(183, 128, 116, second) +
  ring(16, (turn, index) =>
    index % 2
      ? ""
      : `<path d="M183 128 L160 14 A116 116 0 0 1 206 14z" fill="${main}" transform="rotate(${turn} 183 128)"/>`,
  ) +
  circle(183, 128, 76, second) +
  circle(183, 128, 56, light) +
  circle(183, 128, 18, main) +
  circle(262, 66, 9, "#FFFFFF");

/**
 * Each row holds centre x, centre y and radius; all other measures follow from these. The cord
 * runs down to the centre and is then covered by the body.
 */
const lanterns: Draw = ([, , main, light]) =>
  [
    [84, 92, 34],
    [183, 118, 46],
    [282, 88, 34],
  ]
    .map(
      ([x = 0, y = 0, r = 0]) =>
        path(`M${x - 2} 0h4v${y}h-4z`, light) +
        `<ellipse cx="${x}" cy="${y}" rx="${r}" ry="${r * 1.2}" fill="${main}"/>` +
        `<ellipse cx="${x}" cy="${y}" rx="${r * 0.45}" ry="${r * 1.2}" fill="${light}" opacity=".45"/>` +
        path(`M${x - r / 2} ${y - r * 1.25}h${r}v9h-${r}z`, light) +
        path(`M${x - r / 2} ${y + r * 1.05}h${r}v9h-${r}z`, light) +
        path(`M${x - 2} ${y + r * 1.2}h4v34h-4z`, light),
    )
    .join("");

/**
 * The wings mirror each other around x = 183, the middle of the picture. A change to one path
 * needs its counterpart in the other.
 */
const moth: Draw = ([, second, main, light]) =>
  circle(183, 128, 100, second) +
  path("M183 130C150 60 70 40 58 84s60 72 125 56z", main) +
  path("M183 130c33-70 113-90 125-46s-60 72-125 56z", main) +
  path("M183 138c-40 0-88 40-64 72s64-20 64-50z", light) +
  path("M183 138c40 0 88 40 64 72s-64-20-64-50z", light) +
  circle(108, 88, 13, second) +
  circle(258, 88, 13, second) +
  path("M176 84h14v100a7 7 0 0 1-14 0z", "#F6F0DC");

/**
 * Each light shape stands on the band's upper edge at 182, and a second shape in the main colour
 * covers its right half as shade.
 */
const harbor: Draw = ([, second, main, light]) =>
  path("M0 182h366v74H0z", second) +
  path("M62 182l16-74h48l16 74z", light) +
  path("M102 182v-74h24l16 74z", main) +
  path("M162 182V58h56v124z", light) +
  path("M190 182V58h28v124z", main) +
  path("M250 182l32-102 32 102z", light) +
  path("M282 80l32 102h-32z", main) +
  path("M70 204h64v5H70zM160 222h72v5h-72zM244 204h56v5h-56z", main) +
  circle(318, 54, 20, "#F7E7A6");

const orchard: Draw = ([, second, main, light]) =>
  path("M0 208h366v48H0z", second) +
  [main, "#E8A23A", light]
    .map((fill, index) => {
      // Gives 78, 183 and 288, which centres the row on the picture.
      const x = 78 + index * 105;
      return (
        path(`M${x - 3} 96c0-24 8-36 24-40l2 7c-12 4-18 14-18 33z`, second) +
        path(`M${x + 8} 84c6-20 26-24 40-18-6 18-24 24-40 18z`, "#4F8F57") +
        circle(x, 142, 48, fill) +
        circle(x - 16, 124, 9, "rgba(255,255,255,.5)")
      );
    })
    .join("");

/**
 * Each `t` mirrors the curve before it, so crests and troughs alternate. Four pieces of 92 make
 * 368, just enough to span the width of 366.
 */
const tide: Draw = ([, second, main, light]) =>
  circle(183, 110, 62, main) +
  path("M0 150q46-34 92 0t92 0 92 0 92 0v106H0z", second) +
  path("M0 186q46-34 92 0t92 0 92 0 92 0v70H0z", light) +
  path("M0 216q46-30 92 0t92 0 92 0 92 0v40H0z", second);

const clock: Draw = ([, second, main, light]) =>
  ring(
    12,
    (turn) => `<path d="M177 10h12v30h-12z" fill="${second}" transform="rotate(${turn} 183 128)"/>`,
  ) +
  circle(183, 128, 92, main) +
  `<path d="M183 128V66M183 128l46 28" stroke="${light}" stroke-width="10" stroke-linecap="round"/>` +
  circle(183, 128, 10, light);

/**
 * The rows hold x, y and scale. The different heights level the lower tips: 128 + 56 × 1.2 is
 * 195.2, and 150 + 56 × 0.8 is 194.8.
 */
const gems: Draw = ([, second, main, light]) =>
  [
    [96, 150, 0.8],
    [183, 128, 1.2],
    [270, 150, 0.8],
  ]
    .map(
      ([x = 0, y = 0, scale = 1], index) =>
        `<g transform="translate(${x} ${y}) scale(${scale})">${path("M-50-20-26-50h52l24 30L0 56z", index === 1 ? main : light)}${path("M-26-50-14-20h28l12-30z", "rgba(255,255,255,.45)")}${path("M-14-20 0 56l14-76z", "rgba(255,255,255,.22)")}</g>`,
    )
    .join("") + path("M0 232h366v24H0z", second);

/**
 * The cards turn around a point below the picture's lower edge, which spreads them like a fan.
 */
const cards: Draw = ([, second, main, light]) =>
  [-24, -8, 8, 24]
    .map(
      (turn, index) =>
        `<g transform="rotate(${turn} 183 300)"><rect x="138" y="44" width="90" height="132" rx="10" fill="${index % 2 ? light : "#FFFFFF"}"/>${path(index % 2 ? "M183 84l22 30-22 30-22-30z" : "M183 144c-40-26-34-56-14-56 8 0 14 8 14 14 0-6 6-14 14-14 20 0 26 30-14 56z", index % 2 ? second : main)}</g>`,
    )
    .join("");

const crown: Draw = ([, second, main, light]) =>
  circle(183, 128, 104, second) +
  path("M93 92l44 40 46-68 46 68 44-40-18 98H111z", main) +
  path("M111 198h144v20H111z", light) +
  circle(93, 86, 10, light) +
  circle(183, 56, 11, light) +
  circle(273, 86, 10, light);

const pyramid: Draw = ([, second, main, light]) =>
  circle(276, 70, 34, light) +
  path("M40 210 150 60l110 150z", main) +
  path("M150 60l110 150h-74z", second) +
  path("M196 210l62-84 62 84z", light) +
  path("M258 126l62 84h-42z", main) +
  path("M0 208h366v48H0z", second);

/**
 * Length and order decide which motif an id gets. The length must not be a multiple of 5, the step
 * in `drawGame`: with 15 entries, only three would ever be drawn.
 */
const drawings = [
  comet,
  roulette,
  lanterns,
  moth,
  harbor,
  orchard,
  tide,
  clock,
  gems,
  cards,
  crown,
  pyramid,
];

/** Draws a game's picture. Adjacent games differ in motif and colours. */
export function drawGame(id: number): string {
  // Id 1001 gives (3003 + 83) % 10 = 6, and 1002 gives 9. A motif returns after 12 ids with its
  // palette 7 rows further on, so all ten palettes come up before a picture repeats after 120 ids.
  // Without the `Math.floor` term it would repeat after 60.
  const colors = palettes[(id * 3 + Math.floor(id / drawings.length)) % palettes.length];
  // Id 1001 gives 5005 % 12 = 1, the roulette; 1002 gives 6, the tide.
  const draw = drawings[(id * 5) % drawings.length] ?? comet;
  // An id such as -1 finds no palette and yields an empty string instead of a picture.
  if (!colors) return "";
  // With `slice`, the picture fills a frame of other proportions and is cropped evenly at the
  // edges, so motifs keep what matters near the middle.
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 366 256" preserveAspectRatio="xMidYMid slice"><path d="M0 0h366v256H0z" fill="${colors[0]}"/>${draw(colors)}</svg>`;
}
