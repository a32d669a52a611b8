import { build } from './build';

build();
await import('../server/main');
