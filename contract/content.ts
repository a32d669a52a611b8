import { z } from 'zod';
import { optional, paging } from './common';

export const taxonomyQuery = paging.extend({ name: optional(z.string().max(100)) });
export const pageQuery = paging.extend({ slug: optional(z.string().max(200)) });
export const graphqlBody = z.object({
  operationName: optional(z.string().max(200)),
  query: z.string().max(50_000),
  variables: optional(z.record(z.string(), z.unknown())),
});
