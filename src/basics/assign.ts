/** `Object.assign` for an object's own properties: a name or a type that it doesn't have is an error. */
export function assign<T extends object>(to: T, ...values: Partial<NoInfer<T>>[]): T {
  return Object.assign(to, ...values);
}
