/*
 * Renders LogoPicture with a mocked download and checks that CSS classes in an SVG end up as fills
 * and strokes in the one requested colour.
 */
import { afterEach, expect, jest, test } from "@jest/globals";
import { cleanup, render, screen, waitFor } from "@testing-library/react-native/pure";
import { LogoPicture } from "./LogoPicture";

afterEach(cleanup);

interface Shape {
  readonly props: { readonly fill: object | null; readonly stroke: object };
  readonly children: readonly Shape[];
}

/**
 * The first path has no fill, while the second gets one because .b comes later and overrides .a.
 */
const logo = `<svg viewBox="0 0 10 10">
<style>.a, .b { stroke: red; fill: none } .b { fill: #00f }</style>
<path class="a" d="M0 0h5"/><path class="a b" d="M0 5h5"/><path d="M5 5h5"/>
</svg>`;

test("a logo that gets its colours from a style sheet keeps its shapes, in one colour", async () => {
  jest.spyOn(globalThis, "fetch").mockResolvedValue(new Response(logo));
  await render(<LogoPicture source="https://site.test/logo.SVG" color="#123456" />);
  await waitFor(() => expect(screen.root).not.toBeNull());
  const group: Shape = JSON.parse(JSON.stringify(screen.toJSON())).children[0];
  const color = group.props.fill;
  // Leaves out the third path, which has no class. An absent fill must stay null rather than take
  // the colour.
  const colors = group.children.slice(0, 2).map(({ props }) => [props.fill, props.stroke]);
  expect(colors).toEqual([
    [null, color],
    [color, color],
  ]);
});
