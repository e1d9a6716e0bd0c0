type ServiceClass<Service> = (new () => Service) & { outlivesSession?: boolean };

const services = new Map<ServiceClass<unknown>, unknown>();

/**
 * Where every layer finds the one store, connection or monitor of its class. The first look-up builds it. It lives until
 * the session ends, or as long as the app when its class says `outlivesSession`.
 */
export function locate<Service>(Class: ServiceClass<Service>): Service {
  if (!services.has(Class)) services.set(Class, new Class());
  return services.get(Class) as Service;
}

/** The next person finds nothing of the one before. What runs for a session has a `close`, which ends it here. */
export function forgetSession() {
  for (const [Class, service] of [...services]) {
    if (Class.outlivesSession) continue;
    services.delete(Class);
    (service as { close?: () => void }).close?.();
  }
}

/** Tests begin with nothing. What still runs for the one before ends: it would ask on, into the next one. */
export function resetLocator() {
  forgetSession();
  services.clear();
}
