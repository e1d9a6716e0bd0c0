import { cleanup } from '@testing-library/react';
import { afterEach } from 'vitest';

// What stays mounted goes on after its test, when the page that it needs may be gone.
afterEach(cleanup);
