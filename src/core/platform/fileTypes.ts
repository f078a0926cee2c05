const types: Readonly<Record<string, string>> = {
  jpg: "image/jpeg",
  jpeg: "image/jpeg",
  png: "image/png",
  gif: "image/gif",
  pdf: "application/pdf",
};

/** MIME types for file extensions. */
export const typesOfExtensions = (extensions: readonly string[]): string[] => [
  ...new Set(extensions.flatMap((extension) => types[extension] ?? [])),
];

/** Empty for an unknown type. */
export const extensionOfType = (type: string): string =>
  Object.keys(types).find((extension) => types[extension] === type) ?? "";
