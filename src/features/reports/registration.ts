import { registerPages, type PageOf } from '../../core/navigation/pages';
import type { Reported } from './domain/report';

declare module '../../core/navigation/pages' {
  interface Pages {
    /** `openReport` opens it. It answers true once the report is sent. */
    Report: PageOf<Reported, true>;
  }
}

export function registerReports() {
  registerPages({ Report: { load: () => import('./ui/ReportPage') } });
}
