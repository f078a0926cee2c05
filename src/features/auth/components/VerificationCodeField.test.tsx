/*
 * Checks that `VerificationCodeField` hands over a code without blanks, even though its `value`
 * still has them.
 */
import { render, screen } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { VerificationCodeField } from "./VerificationCodeField";

test("a code that was pasted as the mail shows it goes without its blanks", () => {
  const verify = vi.fn();
  const field = { title: "Code", buttonText: "Verify", onChanged: () => undefined };
  // Has blanks at both ends and in the middle, so trimming alone wouldn't pass.
  render(<VerificationCodeField {...field} value=" 123 456 " onVerify={verify} />);
  screen.getByRole("button", { name: "Verify" }).click();
  expect(verify).toHaveBeenCalledExactlyOnceWith("123456");
});
