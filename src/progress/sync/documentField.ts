import {z} from 'zod';

/** An absent field takes this value. One of the wrong type is left out: the device keeps what it has. */
export const field = <Schema extends z.ZodType>(
  schema: Schema,
  whenAbsent: () => z.output<Schema>,
) =>
  z
    .unknown()
    .optional()
    .transform((value): z.output<Schema> | undefined =>
      value === undefined ? whenAbsent() : schema.safeParse(value).data,
    );
