import { trackAnalyticsEvent } from '../../../core/analytics/events';

type Properties = Parameters<typeof trackAnalyticsEvent>[1];

/** Reports a step to the analytics, with the time spent on it in whole seconds. */
export class StepReport {
  readonly #page: string;
  readonly #openedAt = Date.now();

  constructor(page: string) {
    this.#page = page;
  }

  trackPageView() {
    trackAnalyticsEvent('Page View', { page_name: this.#page, time_spent: this.#timeSpent });
  }

  trackCompletion(event: string, properties: Properties) {
    trackAnalyticsEvent(event, { ...properties, time_spent: this.#timeSpent });
  }

  trackTap(button_name: string, attribution?: string) {
    trackAnalyticsEvent('Button Clicked', { button_name, page_name: this.#page, attribution });
  }

  get #timeSpent() {
    return String(Math.floor((Date.now() - this.#openedAt) / 1000));
  }
}
