import { ball, circle, dot, type IconDrawing } from "./IconDrawing";

/** Icons of controls: arrows, marks and actions. */
export const controlIcons = {
  arrowBack: { lines: "M19.8 12H4.4M11 5.4 4.4 12l6.6 6.6", isDirectional: true },
  arrowForward: { lines: "M4.2 12h15.4M13 5.4l6.6 6.6-6.6 6.6", isDirectional: true },
  arrowUp: { lines: "M12 19.8V4.4M5.4 11 12 4.4l6.6 6.6" },
  arrowDown: { lines: "M12 4.2v15.4M5.4 13l6.6 6.6 6.6-6.6" },
  chevronBack: { lines: "M15.5 5l-7 7 7 7", isDirectional: true },
  chevronForward: { lines: "M8.5 5l7 7-7 7", isDirectional: true },
  chevronUp: { lines: "M5 15.5l7-7 7 7" },
  chevronDown: { lines: "M5 8.5l7 7 7-7" },
  doubleChevronDown: { lines: "M5.5 5.5l6.5 6.5 6.5-6.5M5.5 12l6.5 6.5 6.5-6.5" },
  close: { lines: "M5.5 5.5l13 13M18.5 5.5l-13 13" },
  clear: { shapes: ball, lines: "M9 9l6 6M15 9l-6 6" },
  check: { lines: "M4.5 12.6l5 5L19.5 7" },
  checkCircle: { shapes: ball, lines: "M8.2 12.3l2.7 2.7 5-5.6" },
  plus: { lines: "M12 4.5v15M4.5 12h15" },
  minus: { lines: "M4.5 12h15" },
  eye: {
    shapes: "M3 12c2.2-4 5.2-6 9-6s6.8 2 9 6c-2.2 4-5.2 6-9 6s-6.8-2-9-6z",
    lines: circle(12, 12, 2.7),
  },
  eyeOff: {
    shapes: "M3 12c2.2-4 5.2-6 9-6s6.8 2 9 6c-2.2 4-5.2 6-9 6s-6.8-2-9-6z",
    lines: "M5 19.5 19 4.5",
  },
  info: { shapes: ball, lines: `M12 11.3v4.7${dot(12, 8.1)}` },
  warning: { shapes: ball, lines: `M12 7.8v5${dot(12, 16)}` },
  help: {
    shapes: ball,
    lines: `M9.5 9.7a2.5 2.5 0 1 1 3.7 2.2c-.8.5-1.2 1-1.2 1.9${dot(12, 16.7)}`,
  },
  trash: {
    shapes: "M6.2 7.2h11.6l-.8 12.8H7z",
    lines: "M4.5 7.2h15M9 7.2V4.2h6v3M10.3 11v5.2M13.7 11v5.2",
  },
  pencil: { shapes: "M4.5 19.5l1-4.5L16.3 4.2l3.5 3.5L9 18.5z" },
  copy: {
    shapes:
      "M10.4 8.9h8.1a1.5 1.5 0 0 1 1.5 1.5v8.1a1.5 1.5 0 0 1-1.5 1.5h-8.1a1.5 1.5 0 0 1-1.5-1.5v-8.1a1.5 1.5 0 0 1 1.5-1.5z",
    lines: "M5.7 15.1a1.5 1.5 0 0 1-1.5-1.5V5.7a1.5 1.5 0 0 1 1.5-1.5h7.9a1.5 1.5 0 0 1 1.5 1.5",
  },
  share: { lines: "M8 9.8H5.5V20h13V9.8H16M12 15V4M8.2 7.6 12 3.9l3.8 3.7" },
  filter: {
    lines: `M3.5 8h9.3M17.8 8h2.7M3.5 16h2.7M11.2 16h9.3${circle(15.3, 8, 2.5)}${circle(8.7, 16, 2.5)}`,
  },
  refresh: { lines: "M19.5 12.3a7.5 7.5 0 1 1-2.3-5.7M19 3.8v3.7h-3.7" },
  logOut: { lines: "M13.5 4.5h-8v15h8M10.3 12h9.7M16.2 8.2 20 12l-3.8 3.8", isDirectional: true },
  logIn: { lines: "M10.5 4.5h8v15h-8M4 12h10.2M10.4 8.2l3.8 3.8-3.8 3.8", isDirectional: true },
  menu: { lines: "M4 6.5h16M4 12h16M4 17.5h16" },
  more: { lines: `${dot(5.5, 12)}${dot(12, 12)}${dot(18.5, 12)}` },
  play: { shapes: "M7.5 4.8 19 12 7.5 19.2z" },
  pause: { lines: "M8.5 5.5v13M15.5 5.5v13" },
  fullscreen: { lines: "M4.5 9V4.5H9M15 4.5h4.5V9M19.5 15v4.5H15M9 19.5H4.5V15" },
  volume: {
    shapes: "M4 9.5h3.3L12 5.5v13l-4.7-4H4z",
    lines: "M15.3 9.3a4 4 0 0 1 0 5.4M18.2 6.5a8 8 0 0 1 0 11",
  },
  volumeOff: {
    shapes: "M4 9.5h3.3L12 5.5v13l-4.7-4H4z",
    lines: "M15.5 9.7l4.6 4.6M20.1 9.7l-4.6 4.6",
  },
  scan: { lines: "M4.5 9V4.5H9M15 4.5h4.5V9M19.5 15v4.5H15M9 19.5H4.5V15M4.5 12h15" },
} satisfies Record<string, IconDrawing>;
