import { cleanup } from '@testing-library/react';
import { afterEach } from 'vitest';

// Components that stay mounted keep running after their test, when the document that they need may be gone.
afterEach(cleanup);
