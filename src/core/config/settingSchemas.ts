import { plain } from "../parsing/schemas";

// Single values of the site's settings. What answers of the backend may write in another way is a fault
// here, and a document with a fault is never used.

export const text = plain("a text", (raw) => (typeof raw === "string" ? raw : undefined), "");
export const boolean = plain(
  "true or false",
  (raw) => (typeof raw === "boolean" ? raw : undefined),
  false,
);
export const integer = plain(
  "a whole number",
  (raw) => (Number.isInteger(raw) ? Number(raw) : undefined),
  0,
);
