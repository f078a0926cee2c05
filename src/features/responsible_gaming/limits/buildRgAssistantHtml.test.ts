/*
 * Builds the assistant's page with codes that contain script tags, quotes and a line separator,
 * and checks that they arrive unchanged as plain data. The page is parsed first, to count its
 * scripts, and then its inline script is run with fakes.
 */
import { expect, test, vi } from "vitest";
import { buildRgAssistantHtml } from "./buildRgAssistantHtml";

interface Talk {
  readonly status: string;
}

test("whatever the codes hold, they reach the assistant, and nothing else runs", () => {
  const codes = { entranceCode: "</script><script>steal()</script>", token: '"\\\u2028<!--' };
  const html = buildRgAssistantHtml({ site: "https://assistant.test", word: "word", ...codes });
  const [sdk, script, ...others] = new DOMParser().parseFromString(html, "text/html").scripts;
  expect(others).toEqual([]);
  expect(sdk?.src).toBe("https://assistant.test/sdks/rg-smart-assistant-sdk.js");

  const listeners = new Map<string, () => void>();
  const tell = vi.fn();
  const assistant = {
    init: vi.fn((_codes: unknown, answer: (talk: Talk) => void) => {
      for (const status of ["success", "unheard-of"]) answer({ status });
    }),
    openModal: vi.fn(),
  };
  // The globals that the script uses become parameters here, so it gets the fakes.
  new Function("addEventListener", "callApp", "RGSmartAssistantSDK", script!.text)(
    (name: string, listener: () => void) => listeners.set(name, listener),
    tell,
    assistant,
  );
  listeners.get("load")?.();
  const { entranceCode, token: modalToken } = codes;
  expect(assistant.init.mock.calls[0]?.[0]).toMatchObject({ entranceCode, modalToken });
  // Of the two statuses, only the known one reaches the app.
  expect(tell.mock.calls).toEqual([["word", "success"]]);
  vi.advanceTimersByTime(1000);
  expect(assistant.openModal).toHaveBeenCalledOnce();
});
