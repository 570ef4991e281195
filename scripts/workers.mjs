import { availableParallelism, totalmem } from 'node:os';

/** For tests whose workers grow to 1 GB: one for each core, but no more than half of the memory holds. */
export const mostWorkers = Math.min(availableParallelism(), Math.ceil(totalmem() / 2 ** 31));
