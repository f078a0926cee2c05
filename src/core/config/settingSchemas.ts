import { plain } from "../parsing/schemas";

// Strict schemas for the site configuration. The backend's answers may have 1 for true; here that's a
// mistake, and an invalid document is never used.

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
