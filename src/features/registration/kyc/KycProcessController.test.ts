/*
 * Takes the identity form through a whole run against a fake backend: a check overtaken by a new
 * number, a refused save and an accepted one.
 */
import { expect, test } from "vitest";
import { setCurrentFlavor } from "@/core/brand/currentFlavor";
import { FakeBackend } from "~tests/FakeBackend";
import { KycProcessController } from "./KycProcessController";

test("only the number that was verified is accepted, as its digits alone", () => {
  setCurrentFlavor("rivolo_br");
  const backend = new FakeBackend();
  const kyc = new KycProcessController(backend);
  let accepted = 0;
  // The 13 digits lose their leading "55" and are kept as 11; saving puts the code back, hence the
  // full number in the expected request.
  kyc.start({ personalId: "", birthDate: "1990-05-17", phone: "5511987654321" });
  kyc.setCpf("123.456.789-09");
  kyc.checkCpf();
  // The answer for the former number says nothing about this one.
  kyc.setCpf("111.444.777-35");
  backend.answer("VALIDATE_CPFS");
  expect(kyc.canSave).toBe(false);
  kyc.checkCpf();
  backend.answer("VALIDATE_CPFS");
  kyc.save(() => accepted++);
  // The second call finds isSaving set and returns without another request.
  kyc.save(() => accepted++);
  expect(backend.takeSent().at(-1)?.params).toEqual({
    terms_and_conditions_version: "sigap_v1",
    personal_id: "11144477735",
    mobile_phone: "5511987654321",
    birth_date: "1990-05-17",
  });
  // A refusal ends the saving but leaves the number verified, so the player can try again.
  backend.refuse("ACCEPT_BRAZIL_TERMS_AND_CONDITIONS");
  expect([accepted, kyc.canSave]).toEqual([0, true]);
  kyc.save(() => accepted++);
  backend.answer("ACCEPT_BRAZIL_TERMS_AND_CONDITIONS");
  expect(accepted).toBe(1);
  kyc.dispose();
});
