/** How a request to the content service ended: well exactly when there is a value. */
export interface CmsResult<Value> {
  readonly value?: Value;
  /** What went wrong, or "empty". Its text tells known cases apart. */
  readonly error: unknown;
}
