/**
 * Lets TypeScript accept imports of `.riv` and `.wasm` files, typed as `BundledFile`.
 */
declare module "*.riv" {
  const file: import("./readBundledFile").BundledFile;
  export default file;
}

declare module "*.wasm" {
  const file: import("./readBundledFile").BundledFile;
  export default file;
}
