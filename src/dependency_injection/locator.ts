/**
 * Where every layer finds what it stands on.
 *
 * A class that nobody has to choose (a repository, a store) needs no registration: the first look-up builds it, and it
 * lives until the session ends. What has several forms (a device service) or is given from outside is registered under its
 * key. Tests register plain objects in place of either.
 */
type ServiceClass<Service> = (new () => Service) & { outlivesSession?: boolean };

export interface ServiceKey<Service> {
  readonly serviceName: string;
  /** Only carries the type. */
  readonly service?: Service;
}

export const serviceKey = <Service>(serviceName: string): ServiceKey<Service> => ({ serviceName });

type Key<Service> = ServiceClass<Service> | ServiceKey<Service>;

const builders = new Map<Key<unknown>, () => unknown>();
const services = new Map<Key<unknown>, unknown>();

export function register<Service>(key: Key<Service>, build: () => Service) {
  if (builders.has(key) || services.has(key)) throw new Error(`${nameOf(key)} is registered already`);
  builders.set(key, build);
}

export function locate<Service>(key: Key<Service>): Service {
  if (services.has(key)) return services.get(key) as Service;
  const build = builders.get(key) ?? (typeof key === 'function' ? () => new key() : undefined);
  if (!build) throw new Error(`${nameOf(key)} is not registered`);
  const service = build() as Service;
  services.set(key, service);
  return service;
}

/**
 * Drops what the first look-ups built, but for classes with a static `outlivesSession`: the next person finds nothing of
 * the one before.
 */
export function forgetSession() {
  for (const key of services.keys()) {
    if (!builders.has(key) && !(typeof key === 'function' && key.outlivesSession)) services.delete(key);
  }
}

/** Forgets everything: tests begin with an empty locator. */
export function resetLocator() {
  builders.clear();
  services.clear();
}

const nameOf = (key: Key<unknown>) => (typeof key === 'function' ? key.name : key.serviceName);
