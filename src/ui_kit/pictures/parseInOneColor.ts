import { type JsxAST, parse, type XmlAST } from "react-native-svg";
import { inlineStyles } from "react-native-svg/css";

/** Parses an SVG, with its style sheet if it has one, and gives it a single colour. */
export const parseInOneColor = (text: string, color: string): JsxAST | null =>
  parse(text, (drawing) => {
    const styled = inlineStyles(drawing);
    // Inherited by elements without a fill.
    styled.props.fill ??= color;
    paint(styled, color);
    return styled;
  });

function paint({ props, children }: XmlAST, color: string) {
  for (const look of [props, props.style]) {
    if (typeof look !== "object") continue;
    for (const part of ["fill", "stroke"]) {
      if (look[part] !== undefined && look[part] !== "none") look[part] = color;
    }
  }
  for (const child of children) if (typeof child !== "string") paint(child, color);
}
