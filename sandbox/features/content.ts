/*
 * Answers the CMS requests with JSON wrapped in `data`, and draws the pictures whose paths that
 * JSON contains. Both sides read the same tables, so a new motif, button or payment text serves
 * the list and its picture alike. Whatever can't be found passes through `found` and ends as a
 * 404.
 */
import type { Json } from "../../src/core/backend/protocol";
import { Refusal } from "../Refusal";
import type { HttpHandler } from "../Routes";
import type { World } from "../World";
import { bannersOf, buttonWords, paymentWords } from "./content/banners";
import { isRightToLeft, type Say, sayIn } from "./content/languages";
import { menuOf } from "./content/menus";
import { motifs } from "./content/motifs";
import { pageOf } from "./content/pages";
import {
  drawBanner,
  drawButton,
  drawCover,
  drawLogo,
  drawPaymentBanner,
  drawStory,
} from "./content/pictures";
import { findStory, storiesFor } from "./content/stories";

/**
 * A mock of the CMS: banners, menus, stories and information pages in three languages, with their
 * pictures.
 */
export function content(world: World) {
  // `find` gets the texts in the path's language, the `:id`, or "" where the path has none, and
  // the host. It returns undefined for a 404, while an empty list is a normal answer. The partner
  // in the path has no influence.
  const publish = (path: string, find: (say: Say, id: string, host: string) => Json | undefined) =>
    world.route("GET", `/api/public/v1/:language/partners/:partner/${path}`, (request) => {
      const { language, id = "" } = request.segments;
      return { data: found(find(sayIn(language), id, request.host)) };
    });
  publish("components/:id/contents", (say, component) => bannersOf(world, component, say));
  publish("menus/:id", (say, menu) => menuOf(menu, say));
  publish("stories", (say) => storiesFor(say));
  publish("logos", () => [{ type: "icon" }, { type: "logo", src: "/pictures/logo" }]);
  publish("contents/:id", (say, slug, host) => {
    const html = pageOf(slug, say, host);
    // Undefined has to be passed on by itself: wrapped in an object, a page that doesn't exist
    // would get past `found`.
    return html === undefined ? undefined : { title: slug, content: html, version: "2.1" };
  });

  const draw = (path: string, respond: HttpHandler) =>
    world.route("GET", `/pictures/${path}`, respond);
  draw("logo", drawLogo);
  // The id here is the name of a motif, such as "pitch", and not the number of a banner.
  draw("banners/:language/:id", ({ segments: { language, id } }) =>
    drawBanner(found(own(motifs, id)), isRightToLeft(language)),
  );
  draw("covers/:id", ({ segments }) => drawCover(found(own(motifs, segments.id))));
  draw("stories/:language/:id", ({ segments: { language, id } }) => {
    const { motif, small, large, below } = found(findStory(Number(id)));
    const say = sayIn(language);
    // A slash in the large text divides it into parts: "One/Two" becomes "One" and "Two".
    const words = { small: say(small), large: say(large).split("/"), below: say(below) };
    return drawStory(motifs[motif], words, isRightToLeft(language));
  });
  draw("buttons/:language/:id", ({ segments: { language, id } }) => {
    const { motif, text } = found(own(buttonWords, id));
    return drawButton(motifs[motif], sayIn(language)(text), isRightToLeft(language));
  });
  draw("payment_banners/:language/:id", ({ segments: { language, id } }) => {
    const { motif, text } = found(own(paymentWords, id));
    return drawPaymentBanner(motifs[motif], sayIn(language)(text), isRightToLeft(language));
  });
}

/**
 * Looks only at the table's own keys, so an id like "constructor" from a path finds nothing
 * instead of an inherited member.
 */
const own = <Value>(table: Readonly<Record<string, Value>>, key = ""): Value | undefined =>
  Object.hasOwn(table, key) ? table[key] : undefined;

/**
 * Only undefined counts as not found. Null, 0 and empty lists pass.
 */
function found<Value>(value: Value | undefined): Value {
  if (value === undefined) throw new Refusal(404, { message: "Not found" });
  return value;
}
