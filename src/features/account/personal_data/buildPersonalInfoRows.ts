import { partnerConfig } from "@/core/backend/PartnerConfig";
import type { PersonalInformationSettings } from "@/core/config/sections/userProfileSettings";
import { siteConfig } from "@/core/config/siteConfig";
import { phoneCodeTable } from "@/core/forms/phoneCodeTable";
import { translate } from "@/core/localization/translate";
import type { ClientAdditionalInfo } from "@/core/session/ClientAdditionalInfo";
import { formatCalendarDay, isCalendarDay } from "@/core/time/calendarDays";
import type { UserProfile } from "@/features/auth/UserProfile";
import type { ContactVerification } from "./ContactVerification";
import { createRow, type PersonalInfoAction, type PersonalInfoRow } from "./PersonalInfoRow";
import type { PersonalInformationKey } from "./PersonalInformationKeys";
import type { ProfileEditController } from "./ProfileEditController";

const prefix = "USER.USER_PAGE.PERSONAL_INFORMATION";

/** The backend's codes for how a code is sent. */
const channels = { sms: 1, email: 2 } as const;

interface Known {
  readonly profile: UserProfile;
  /** Data beyond the profile, once loaded. */
  readonly info?: ClientAdditionalInfo;
  /** Names by region code. */
  readonly regions?: ReadonlyMap<string, string>;
  /** Sends and verifies codes. Without it, contacts can't be verified. */
  readonly controller?: ProfileEditController;
}

/** All rows that a site can have, in the order in which they're shown. */
export function buildPersonalInfoRows(known: Known): readonly PersonalInfoRow[] {
  const { profile, info, regions, controller } = known;
  const { personal, verification } = profile;
  const site = siteConfig().options.userProfileSettings.personalInformation.values;
  // Hides the row unless the Telegram id has loaded: an empty row would look as if the player had none.
  const telegramId = { ...site.telegramId, enabled: site.telegramId.enabled && info !== undefined };
  const rules = { ...site, telegramId };
  const { verificationChannelTypes } = partnerConfig();
  const isUnproved = (field: "email" | "phone", channel: number, isProved: boolean) =>
    rules[field].verification && verificationChannelTypes.includes(channel) && !isProved;
  const isEmailUnproved = isUnproved("email", channels.email, verification.isEmailVerified);
  const isPhoneUnproved = isUnproved("phone", channels.sms, verification.isPhoneVerified);

  const row = (
    key: PersonalInformationKey,
    title: string,
    value: string,
    rule: keyof PersonalInformationSettings,
    more: Pick<PersonalInfoRow, "display" | "action"> = {},
  ) => createRow({ key, title: `${prefix}.${title}`, value, ...more }, rules[rule]);

  const emailCode =
    controller && isEmailUnproved
      ? sendCode(controller.email, (email) => controller.sendEmailCode(email))
      : undefined;
  const phoneCode =
    controller && isPhoneUnproved
      ? sendCode(controller.phone, (phone) => controller.sendPhoneCode(phone))
      : undefined;
  const phone = { key: "phoneNumber", title: `${prefix}.PHONE`, value: personal.phone } as const;
  const phoneRule = { ...rules.phone, editable: rules.phone.editable || isPhoneUnproved };
  const exposure = personal.clientPepStatus;
  const exposureText = exposure === undefined ? "I_AM_NOT" : "I_AM";

  return [
    row("id", "ID", personal.id, "id"),
    row("username", "USERNAME", personal.username, "username"),
    row("firstName", "FIRST_NAME", personal.firstName, "firstName"),
    row("lastName", "LAST_NAME", personal.lastName, "lastName"),
    row("middleName", "MIDDLE_NAME", personal.middleName, "middleName"),
    row("email", "EMAIL", personal.email, "email", { action: emailCode }),
    row("gender", "GENDER", personal.gender, "gender", {
      display: nameGender(personal.gender),
    }),
    row("birthDate", "BIRTH_DATE", personal.birthDate, "birthDate", {
      display: isCalendarDay(personal.birthDate)
        ? formatCalendarDay(personal.birthDate)
        : undefined,
    }),
    row("countryCode", "COUNTRY", personal.countryCode, "country", {
      display: nameCountry(personal.countryCode),
    }),
    row("city", "CITY", personal.city, "city"),
    row("address", "ADDRESS", personal.address, "address"),
    createRow({ ...phone, action: phoneCode }, phoneRule),
    row("passportNumber", "PASSPORT_NUMBER", personal.docNumber, "passportNumber"),
    // One value, with a title for each country.
    row("personalId", "SNN", personal.personalId, "snn"),
    row("personalId", "CNP", personal.personalId, "cnp"),
    row("personalId", "PESEL", personal.personalId, "pesel"),
    row("iban", "IBAN", personal.iban, "iban"),
    row("birthRegion", "CITIZENSHIP", nameCountry(personal.birthRegion), "citizenship"),
    row("zipCode", "ZIP_CODE", personal.zipCode, "zipCode"),
    row("clientStatus", "POLIT_EXPOSED_PERSON", `${exposure ?? ""}`, "personStatus", {
      display: translate(`${prefix}.POLIT_EXPOSED_PERSON.${exposureText}`),
    }),
    row("telegramId", "TELEGRAM_ID", info?.telegramId ?? "", "telegramId", {
      action: {
        title: `${prefix}.SEND`,
        isEnabledWithoutEdit: false,
        run: (text) => controller?.saveTelegramId(text),
      },
    }),
    row("birthCity", "BIRTH_CITY", personal.birthCity, "birthCity"),
    row("province", "PROVINCE", regions?.get(personal.province) ?? personal.province, "province"),
  ];
}

/** For a contact that isn't verified yet: sends a code to it, edited or not. */
const sendCode = (
  verification: ContactVerification,
  run: (text: string) => void,
): PersonalInfoAction => ({
  title: "PERSONAL_INFORMATION.EMAIL.CUSTOM_SAVE.BUTTON.TITLE",
  isEnabledWithoutEdit: true,
  channel: verification.channel,
  findSaved: () => verification.contactOfCode,
  run,
});

/** Falls back to the partner's own value if we have no text for it. */
function nameGender(gender: string): string {
  const key = `USER.GENDER_NAME.${gender}`;
  const name = gender && translate(key);
  return name === key ? gender : name;
}

/** Falls back to the code if the country isn't in the list. */
const nameCountry = (code: string): string =>
  Object.hasOwn(phoneCodeTable, code) ? translate(`REGISTRATION.COUNTRY.${code}`) : code;
