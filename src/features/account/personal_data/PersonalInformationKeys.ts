/** The player's personal data, each with the backend's name for updates. */
export const PersonalInformationKeys = {
  id: "id",
  username: "username",
  firstName: "first_name",
  lastName: "last_name",
  email: "email",
  gender: "gender",
  birthDate: "birth_date",
  countryCode: "country_code",
  city: "city",
  address: "address",
  phoneNumber: "phone",
  passportNumber: "doc_number",
  personalId: "personal_id",
  iban: "iban",
  birthRegion: "birth_region",
  zipCode: "zip_code",
  clientStatus: "client_pep_status",
  telegramId: "telegram_id",
  middleName: "middle_name",
  province: "province",
  birthCity: "birth_city",
} as const;

/**
 * Derived from the object above, so a new entry there extends this type too. These are the app's
 * names, not the backend's: `phoneNumber` is sent as `phone`, and `passportNumber` as
 * `doc_number`.
 */
export type PersonalInformationKey = keyof typeof PersonalInformationKeys;
