/*
 * Builds the bytes of a Rive file from a drawing's SVG paths and its motions. Each motion becomes
 * a group, each outline goes to the first group that claims it, and the outlines of one layer and
 * group share a shape. Keyframes then move the groups or trim their lines. Objects refer to each
 * other by the ids that `file.add` returns, so whatever is referred to is added first.
 */
import { type DrawingName, drawings } from "../../src/ui_kit/drawings/drawings";
import { keyColors } from "../../src/ui_kit/drawings/keyColors";
import { type Motion, motions } from "./motions";
import { type Property, properties, RiveFile } from "./RiveFile";
import { type Outline, readOutlines } from "./readOutlines";

const framesPerSecond = 60;

/** From the top down. */
const layers = ["accent", "lines", "shapes"] as const;

/** Parts of the drawing that move together. */
interface Group {
  readonly motion: Motion;
  readonly id: number;
  /** What hides the ends of its lines. */
  readonly trims: number[];
}

/**
 * Comes last in `groups` and names all layers, so it takes each outline that no motion claims, and
 * keeps it still.
 */
const rest: Motion = { parts: layers, tracks: {} };

/** Turns a drawing into a Rive file with one animation, and a state machine that plays it. */
export function animate(name: DrawingName): Uint8Array {
  const file = new RiveFile();
  file.add("artboard", { name, width: 152, height: 152 });
  const curve = file.add("curve", { curveX1: 0.42, curveY1: 0, curveX2: 0.58, curveY2: 1 });
  const groups = [...motions[name], rest].map((motion): Group => {
    const [x, y] = motion.around ?? [0, 0];
    return { motion, id: file.add("group", { parent: 0, x, y }), trims: [] };
  });
  addShapes(file, drawings[name], groups);
  addAnimation(file, groups, curve);

  // These records name no parent: their order tells what belongs to what. The transition must
  // follow the entry state, as it leads from there to state 0, the animation state, which is the
  // first in its layer.
  file.add("stateMachine", { title: "State Machine 1" });
  file.add("layer");
  file.add("animationState", { animation: 0 });
  file.add("entryState");
  file.add("transition", { state: 0 });
  file.add("anyState");
  file.add("exitState");
  return file.toBytes();
}

/**
 * Adds the shapes from the top down. Within a layer the groups are reversed, since SVG paints
 * later outlines over earlier ones.
 */
function addShapes(
  file: RiveFile,
  drawing: Partial<Record<(typeof layers)[number], string>>,
  groups: readonly Group[],
) {
  const shapes = layers.flatMap((layer) => {
    const outlines = readOutlines(drawing[layer] ?? "").map((outline, index) => {
      const names: readonly string[] = [layer, `${layer} ${index}`];
      const isOwner = ({ motion }: Group) => motion.parts.some((part) => names.includes(part));
      // The first match wins, and `rest` at the end matches every outline, hence the `!`.
      return { outline, group: groups.find(isOwner)! };
    });
    const owners = new Set(outlines.map(({ group }) => group));
    return [...owners].reverse().map((owner) => {
      const own = outlines.filter(({ group }) => group === owner);
      return { layer, group: owner, outlines: own.map(({ outline }) => outline) };
    });
  });
  // Sorting is stable, so only the groups behind move to the end, beneath all others.
  const depth = ({ group }: (typeof shapes)[number]) => Number(group.motion.isBehind ?? false);
  for (const { layer, group, outlines } of shapes.sort((a, b) => depth(a) - depth(b))) {
    const shape = file.add("shape", { parent: group.id });
    for (const outline of outlines) addPath(file, shape, outline, group.motion.around);
    if (layer === "shapes") {
      const fill = file.add("fill", { parent: shape });
      file.add("color", { parent: fill, color: keyColors.surface });
    }
    const style = { thickness: 3.5, cap: 1, join: 1, isStrokeScaled: 0 };
    const stroke = file.add("stroke", { parent: shape, ...style });
    const color = layer === "accent" ? keyColors.accent : keyColors.mutedBorder;
    file.add("color", { parent: stroke, color });
    // A trim works on one stroke, so a group with several shapes gets several trims, each with its
    // own keyframes.
    if (group.motion.tracks.trimEnd) {
      group.trims.push(file.add("trim", { parent: stroke, trimEnd: 1, trimMode: 2 }));
    }
  }
}

function addPath(
  file: RiveFile,
  parent: number,
  { points, isClosed }: Outline,
  [centreX, centreY]: Motion["around"] = [0, 0],
) {
  const path = file.add("path", { parent, isClosed: Number(isClosed) });
  // A missing handle falls on its point, which gives length 0: a straight end. Coordinates count
  // from the group's centre, since the group itself stands there.
  for (const { x, y, into = [x, y], out = [x, y] } of points) {
    file.add("point", {
      parent: path,
      pointX: x - centreX,
      pointY: y - centreY,
      inAngle: Math.atan2(into[1] - y, into[0] - x),
      inLength: Math.hypot(into[0] - x, into[1] - y),
      outAngle: Math.atan2(out[1] - y, out[0] - x),
      outLength: Math.hypot(out[0] - x, out[1] - y),
    });
  }
}

function addAnimation(file: RiveFile, groups: readonly Group[], curve: number) {
  const tracks = groups.flatMap(({ motion }) => Object.values(motion.tracks));
  // The last moment of all tracks ends the animation: for `gift`, 1.4 seconds become 84 frames.
  const end = Math.max(...tracks.flatMap((track) => Object.keys(track).map(Number)));
  const length = Math.round(end * framesPerSecond);
  file.add("animation", { title: "Animation 1", framesPerSecond, length });
  for (const { motion, id, trims } of groups) {
    const easing = motion.isEven ? { interpolation: 1 } : { interpolation: 2, curve };
    for (const [property, track] of Object.entries(motion.tracks)) {
      const moments = Object.keys(track).map(Number);
      // Keys that are whole numbers come first in an object, wherever they were written: those of
      // `gift` come as 1, 0.3, 0.7, 1.2, 1.4. Keyframes need the order of time.
      moments.sort((a, b) => a - b);
      for (const object of property === "trimEnd" ? trims : [id]) {
        file.add("movingObject", { object });
        file.add("movingProperty", { property: properties[property as Property][0] });
        for (const second of moments) {
          const frame = Math.round(second * framesPerSecond);
          const value = convert(property, track[second] ?? 0, motion);
          file.add("keyframe", { frame, ...easing, value });
        }
      }
    }
  }
}

/** Rive counts in radians, and places from the artboard's corner. */
function convert(property: string, value: number, { around: [x, y] = [0, 0] }: Motion) {
  // With a centre of [76, 123], a `y` of -3.8 becomes 119.2, because the group stands at its
  // centre. A rotation of 180 becomes π.
  switch (property) {
    case "x":
      return x + value;
    case "y":
      return y + value;
    case "rotation":
      return (value * Math.PI) / 180;
    default:
      return value;
  }
}
