import type { TypeOf } from "@/core/state/ControllerSource";

/**
 * The services of the app, by type and, where there are several of one type, by name. Only `src/app/`
 * looks them up: everything else gets what it needs through its constructor.
 */
export class ServiceLocator {
  private readonly registrations = new Map<TypeOf<unknown>, Map<string, () => unknown>>();

  /** One object that exists already, the same for all callers. */
  registerInstance<T>(type: TypeOf<T>, instance: T, name?: string) {
    this.register(type, () => instance, name);
  }

  /** A new object at each lookup. The caller disposes it. */
  registerFactory<T>(type: TypeOf<T>, create: () => T, name?: string) {
    this.register(type, create, name);
  }

  /** One object, created at the first lookup. */
  registerLazy<T>(type: TypeOf<T>, create: () => T, name?: string) {
    let made: { readonly instance: T } | undefined;
    const createOnce = () => {
      made ??= { instance: create() };
      return made.instance;
    };
    this.register(type, createOnce, name);
  }

  get<T>(type: TypeOf<T>, name = ""): T {
    const create = this.registrations.get(type)?.get(name);
    if (!create) throw new Error(`${label(type, name)} is not registered.`);
    return create() as T;
  }

  private register<T>(type: TypeOf<T>, create: () => T, name = "") {
    const named = this.registrations.get(type) ?? new Map<string, () => unknown>();
    if (named.has(name)) throw new Error(`${label(type, name)} is registered twice.`);
    this.registrations.set(type, named.set(name, create));
  }
}

function label(type: TypeOf<unknown>, name: string) {
  return name ? `${type.name} "${name}"` : type.name;
}
