/*
 * Passes five kinds of URL as sources and expects a single link, for the https address; other
 * schemes and a bare host name must not become links.
 */
import { render, screen } from "@testing-library/react";
import { expect, test } from "vitest";
import { DudExplanationSources } from "./DudExplanationSources";

test("what an explanation names opens if it's a web page, and only then", () => {
  const urls = [
    "https://a.test/1",
    "javascript:alert(1)",
    "tel:123",
    "rivolo://withdraw",
    "a.test",
  ];
  const sources = urls.map((url) => ({ url, title: "" }));
  render(<DudExplanationSources answer={{ explanation: { verdict: "Lost" }, sources }} />);
  expect(screen.getAllByRole("link").map(({ textContent }) => textContent)).toEqual([urls[0]]);
});
