import { useEffect, useState, type ComponentType } from 'react';
import { splash } from '../device/splash';
import { logError } from '../logging/logger';
import { firstPageStands } from '../navigation/lazyPage';
import { useStore } from '../state/useStore';
import { overlays } from './overlays';

const loadAgainAfter = 1000;

/**
 * The place of what lies above the pages. Its code brings gestures and animations, half as much again as the first page
 * needs, so it comes when that page stands; earlier only when there is something to ask.
 */
export function OverlayLayer() {
  const [Host, setHost] = useState<ComponentType>();
  const canCome = useStore(firstPageStands);
  const sheets = useStore(overlays.sheets);
  const isWanted = canCome || sheets.length > 0;
  useEffect(() => {
    if (isWanted) void loadHost().then((host) => setHost(() => host));
  }, [isWanted]);
  useEffect(() => {
    if (Host) splash.hide();
  }, [Host]);
  return Host && <Host />;
}

/** Doesn't give up: what tells of a lost connection may itself have to wait for one. */
async function loadHost(): Promise<ComponentType> {
  try {
    return (await import('./OverlayHost')).OverlayHost;
  } catch (error) {
    logError(error, 'loading the overlays', { report: false });
    await new Promise((resolve) => setTimeout(resolve, loadAgainAfter));
    return loadHost();
  }
}
