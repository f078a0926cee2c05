const types: Readonly<Record<string, string>> = {
  jpg: "image/jpeg",
  jpeg: "image/jpeg",
  png: "image/png",
  gif: "image/gif",
  pdf: "application/pdf",
};

/** What phones and browsers call files with these endings. */
export const typesOfExtensions = (extensions: readonly string[]): string[] => [
  ...new Set(extensions.flatMap((extension) => types[extension] ?? [])),
];

/** Empty for a type that nobody here knows. */
export const extensionOfType = (type: string): string =>
  Object.keys(types).find((extension) => types[extension] === type) ?? "";
