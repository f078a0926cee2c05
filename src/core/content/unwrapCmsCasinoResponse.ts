import { HttpError } from "@/core/http/HttpError";
import { isMap } from "../parsing/isMap";
import { asFlag } from "../parsing/singleValues";

/** The content service understood a request and refused it. */
export class CmsCasinoError extends HttpError {
  override readonly name = "CmsCasinoError";

  constructor(
    readonly code: number | undefined,
    message: string,
  ) {
    super(message);
  }

  override toString() {
    return `CMS casino error ${this.code ?? null}: ${this.message}`;
  }
}

/** What an answer carries, out of its envelope if it came in one. */
export function unwrapCmsCasinoResponse(answer: unknown): unknown {
  if (!isMap(answer) || !("success" in answer)) return answer;
  if (asFlag(answer.success)) return answer.data;
  const code = /^[+-]?\d+$/.test(String(answer.code)) ? Number(answer.code) : undefined;
  const message = answer.message ?? answer.text ?? "CMS casino request failed";
  throw new CmsCasinoError(code, String(message));
}
