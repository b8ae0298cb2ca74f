import type {z} from 'zod';
import {type CloudRequest, HttpError, type Router, readJson} from '../http/router';

/** One call of a backend service; who makes it follows from the token alone. */
export interface Call<Body> {
  uid: string;
  /** The body or query, together with the variable parts of the path. */
  body: Body;
}

/** Declares the operations of one of the app's own backend services. */
export class Service {
  constructor(
    private readonly router: Router,
    private readonly name: string,
    private readonly learnerOf: (request: CloudRequest) => string | null,
  ) {}

  post<T extends z.ZodType>(
    operation: string,
    schema: T,
    handle: (call: Call<z.output<T>>) => unknown,
  ): void {
    this.on('POST', operation, schema, readJson, handle);
  }

  patch<T extends z.ZodType>(
    operation: string,
    schema: T,
    handle: (call: Call<z.output<T>>) => unknown,
  ): void {
    this.on('PATCH', operation, schema, readJson, handle);
  }

  get<T extends z.ZodType>(
    operation: string,
    schema: T,
    handle: (call: Call<z.output<T>>) => unknown,
  ): void {
    const readQuery = ({query}: CloudRequest) => Object.fromEntries(query);
    this.on('GET', operation, schema, readQuery, handle);
  }

  private on<T extends z.ZodType>(
    method: string,
    operation: string,
    schema: T,
    readInput: (request: CloudRequest) => unknown,
    handle: (call: Call<z.output<T>>) => unknown,
  ): void {
    this.router.on(method, `/${this.name}/{version}/${operation}`, request => {
      const uid = this.learnerOf(request);
      if (!uid) throw new HttpError(401, {message: 'Unauthorized'});
      const input = schema.safeParse({...(readInput(request) as object), ...request.params});
      if (!input.success) {
        const message = input.error.issues.map(
          ({path, message}) => `${path.join('.')}: ${message}`,
        );
        throw new HttpError(400, {message});
      }
      const data = handle({uid, body: input.data}) ?? null;
      return {json: {success: true, data}};
    });
  }
}
