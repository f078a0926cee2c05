/*
 * Builds a set of site options from those in the app's configuration, with further features
 * switched on. At each level the configured values are spread first, so keys that aren't named
 * here keep them, and those that are named here win.
 */
import appConfig from "../../appConfig.json";
import { profileFields } from "../account/profileFields";

/**
 * Read when the module loads, so the configuration must have these nested parts.
 */
const { user_profile_settings: account } = appConfig.options;
const { values: limits } = account.limits;
const { values: security } = account.security;

/**
 * One object shared by all entries that use it: changing it through one of them would change the
 * others too.
 */
const on = { enabled: true };

/**
 * Takes the place of the configured `sms_confirmation` as a whole; nothing is merged into it.
 */
const codesBySms = {
  ...{ login: on, withdrawal: on, password_change: on },
  ...{ personal_data: on, forgot_password: on, two_factor: on },
};

/** The backend's codes for the types of documents that players can upload. */
const documentTypes = [6, 3, 4, 13, 1, 14].map((value) => ({ value }));

/** The default options, with all profile pages, limits and kinds of self-exclusion enabled. */
export const siteOptions = {
  ...appConfig.options,
  user_profile_settings: {
    ...account,
    availability_period: on,
    nature_work: on,
    gams_top: on,
    personal_information: profileFields,
    documents: {
      ...account.documents,
      values: {
        ...account.documents.values,
        files: { ...on, values: documentTypes },
        ...{ dia: on, idnow: on, signicat: on },
      },
    },
    security: {
      ...account.security,
      values: { ...security, sms_confirmation: { ...on, values: codesBySms } },
    },
    self_exclusion: {
      ...account.self_exclusion,
      values: { ...account.self_exclusion.values, custom: true },
    },
    limits: {
      ...account.limits,
      values: { ...limits, withdrawal: on, balance: on, net: on },
    },
  },
};
