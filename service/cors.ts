import type {IncomingMessage, ServerResponse} from 'node:http';

const ownMachine = ['localhost', '127.0.0.1', '[::1]'];

/** Pages of other hosts get nothing: the service is for this machine's client alone. */
export const isOnOwnMachine = (address: string) => {
  try {
    const {protocol, hostname} = new URL(address);
    return /^https?:$/.test(protocol) && ownMachine.includes(hostname);
  } catch {
    return false;
  }
};

/**
 * The client's development server has another port than the service, so the browser asks before
 * it calls. The origin is named and credentials are allowed because the hub client sends them.
 */
export const allowOrigin = (request: IncomingMessage, response: ServerResponse) => {
  const {origin} = request.headers;
  if (origin && isOnOwnMachine(origin)) {
    response.setHeader('Access-Control-Allow-Origin', origin);
    response.setHeader('Access-Control-Allow-Credentials', 'true');
    // By the service's clock the client knows what it has missed.
    response.setHeader('Access-Control-Expose-Headers', 'Date');
    response.setHeader('Vary', 'Origin');
  }
};

export const answerPreflight = (request: IncomingMessage, response: ServerResponse) => {
  response.setHeader('Access-Control-Allow-Methods', 'GET, POST, PUT, DELETE');
  response.setHeader(
    'Access-Control-Allow-Headers',
    request.headers['access-control-request-headers'] ?? '',
  );
  response.setHeader('Access-Control-Max-Age', '600');
  response.writeHead(204).end();
};
