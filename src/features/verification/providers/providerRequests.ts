/*
 * Builds the backend commands that ask for the address of a provider's page. Each is a plain
 * object, and its `rid` is what an answer is matched by, even where it differs from the command's
 * name. The ways back that two of them send come from `waysBack`, so `findCheckEnd` can recognise
 * them later.
 */
import type { Command } from "@/core/backend/protocol";
import { idNowErrorRedirectUrl, idNowSuccessRedirectUrl, kycRedirectUrl } from "./waysBack";

/** The backend's codes for the purpose of KYCAID's form. */
const formUses = { quickVerification: 0, reVerification: 1, fillInTheForm: 2 } as const;

export type VerificationRequestType = keyof typeof formUses;

export const buildKycAidFormRequest = (type: VerificationRequestType): Command => ({
  command: "get_kycaid_form_url",
  params: {
    redirect_url: kycRedirectUrl(),
    verification_type: 2,
    request_type: formUses[type],
  },
  rid: "SEND_DIA_VERIFICATION",
});

export const buildKycIdNowUrlRequest = (): Command => ({
  command: "get_kyc_id_now_url",
  params: {
    error_redirect_url: idNowErrorRedirectUrl,
    success_redirect_url: idNowSuccessRedirectUrl,
  },
  rid: "GET_KYC_ID_NOW_URL",
});

export const buildLegitimuzVerificationUrlsRequest = (): Command => ({
  command: "get_legitimuz_verification_urls",
  params: {},
  rid: "GET_SIGNICAT_BRAZIL_VERIFICATION_URLS",
});
