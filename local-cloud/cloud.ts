import {createServer} from 'node:http';
import type {AddressInfo} from 'node:net';
import {sendAppFile} from './appFiles';
import {serviceOf} from './hosts';

/** Starts all services at one port of this machine; port 0 takes a free one. */
export async function startCloud(port: number) {
  const server = createServer((request, response) => {
    if (request.url === '/health') {
      response.setHeader('content-type', 'application/json');
      response.end(JSON.stringify({service: serviceOf(request) ?? 'app'}));
    } else {
      sendAppFile(request.url ?? '/', response);
    }
  });
  await new Promise<void>((resolve, reject) => {
    server.once('error', reject);
    server.listen(port, '127.0.0.1', resolve);
  });
  return {
    url: `http://localhost:${(server.address() as AddressInfo).port}`,
    close: () => new Promise(resolve => server.close(resolve)),
  };
}
