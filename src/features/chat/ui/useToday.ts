import { useEffect, useState } from 'react';

/** Today's date, also when it turns midnight. */
export function useToday(): string {
  const [today, setToday] = useState(() => new Date().toDateString());
  useEffect(() => {
    const midnight = new Date().setHours(24, 0, 0, 0);
    const wait = setTimeout(() => setToday(new Date().toDateString()), midnight - Date.now());
    return () => clearTimeout(wait);
  }, [today]);
  return today;
}
