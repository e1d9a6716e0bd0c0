type ServiceClass<Service> = (new () => Service) & { outlivesSession?: boolean };

const services = new Map<ServiceClass<unknown>, unknown>();

/**
 * Returns the single instance of a service class (a store, connection or monitor), and creates it on first use. It
 * lives until the session ends, or as long as the app if its class sets `outlivesSession`.
 */
export function locate<Service>(Class: ServiceClass<Service>): Service {
  if (!services.has(Class)) services.set(Class, new Class());
  return services.get(Class) as Service;
}

/** Removes the session's services, so that the next user sees no data of this one. Calls their `close`, if any. */
export function forgetSession() {
  for (const [Class, service] of [...services]) {
    if (Class.outlivesSession) continue;
    services.delete(Class);
    (service as { close?: () => void }).close?.();
  }
}

/** For tests: removes all services. Closes those of the session, or they would send requests during the next test. */
export function resetLocator() {
  forgetSession();
  services.clear();
}
