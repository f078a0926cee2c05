import { plain } from "../parsing/schemas";

// Single values of the site's settings. What answers of the backend may write in another way is a fault
// here, and a document with a fault is never used.

export const text = plain("a text", (found) => (typeof found === "string" ? found : undefined), "");
export const boolean = plain(
  "true or false",
  (found) => (typeof found === "boolean" ? found : undefined),
  false,
);
export const integer = plain(
  "a whole number",
  (found) => (Number.isInteger(found) ? Number(found) : undefined),
  0,
);
