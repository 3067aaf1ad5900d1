/*
 * Connects browsers to the room of a call and passes their messages on. A client first gets a
 * token for one account and session; `upgrade` checks it, `open` ties the socket to a line, and
 * `hear` turns messages into actions on the service's rooms. A line outlives its socket for a
 * while, so a client that returns with its key goes on as the same member. Tokens and lines are
 * kept here, membership in the rooms.
 */
import {randomUUID} from 'node:crypto';
import type {IncomingMessage} from 'node:http';
import type {Duplex} from 'node:stream';
import {type WebSocket, WebSocketServer} from 'ws';
import type {Service} from '../service';
import {getPresenter} from '../world/sessionAccess';
import type {Account} from '../world/types';
import {createMemberId, type Member} from './rooms';

/** A member who has lost the network stays in the room for so long. */
const lostMemberLasts = 20_000;

/** A member's connection. After a lost one the client comes back with the key. */
type Line = {
  contentId: number;
  member: Member;
  key: string;
  socket?: WebSocket;
  end?: NodeJS.Timeout;
};

/**
 * Where browsers in a call find each other. They send pictures and sound directly; through here go the list
 * of participants, how to reach them, and short commands. The service itself names the sender of each
 * message.
 */
export const createRoomSocket = (service: () => Service) => {
  // With noServer it opens no port, so the HTTP server's upgrade requests have to be handed to
  // `upgrade`.
  const sockets = new WebSocketServer({noServer: true});
  /** What lets an account into a room. */
  const tokens = new Map<string, {account: Account; contentId: number}>();
  const lines = new Map<string, Line>();

  const newLine = (account: Account, contentId: number): Line => {
    const {world} = service();
    const session = world.sessions.find(({id}) => id === contentId);
    const isModerator = session && getPresenter(world, session) === account.id;
    const member: Member = {
      id: createMemberId(account.id),
      userId: account.id,
      name: account.name,
      role: isModerator ? 'moderator' : 'participant',
      tracks: {},
      say: () => undefined,
    };
    return {contentId, member, key: randomUUID()};
  };

  const hear = ({contentId, member}: Line, message: Record<string, unknown>) => {
    const {rooms} = service();
    const from = member.id;
    const others = rooms.membersOf(contentId);
    // Until it has sent join, a member is in no room, and the branches below ignore what it sends.
    // Each message does one thing: the first branch that fits.
    if (message.join) {
      member.tracks = message.join as Member['tracks'];
      rooms.enter(contentId, member);
    } else if (!others.includes(member)) {
      return; // It has left, or was removed.
    } else if (message.signal) {
      others.find(({id}) => id === message.to)?.say({from, signal: message.signal});
    } else if (message.tracks) {
      member.tracks = message.tracks as Member['tracks'];
      rooms.tell(contentId, {from, tracks: member.tracks}, from);
    } else if (message.command) {
      // Goes to the sender as well, unlike tracks and stats.
      rooms.tell(contentId, {from, command: message.command});
    } else if (message.stats) {
      rooms.tell(contentId, {from, stats: message.stats}, from);
    } else if (message.kick && member.role === 'moderator') {
      others.find(({id}) => id === message.kick)?.say({kicked: true});
      rooms.leave(contentId, String(message.kick));
    } else if (message.leave) {
      rooms.leave(contentId, from);
      member.say({gone: true});
    }
  };

  const open = (line: Line, socket: WebSocket) => {
    const {member, key, contentId} = line;
    clearTimeout(line.end);
    line.socket?.terminate();
    // The old socket reports its close only later. The handler below then sees another socket in
    // the line and lets the member stay.
    line.socket = socket;
    lines.set(key, line);
    member.say = message => {
      if (socket.readyState === socket.OPEN) {
        socket.send(JSON.stringify(message));
      }
    };
    member.say({welcome: {id: member.id, key}});
    const {rooms} = service();
    // Only a returning member is in the room already. It gets the list again, because what was
    // said while it was away was dropped.
    if (rooms.membersOf(contentId).includes(member)) {
      rooms.greet(contentId, member);
    }
    socket.on('error', () => socket.terminate());
    socket.on('message', data => {
      // Broken JSON and errors while acting on a message both close the socket with 1003.
      try {
        hear(line, JSON.parse(data.toString()));
      } catch {
        socket.close(1003);
      }
    });
    socket.on('close', code => {
      if (line.socket !== socket) {
        return;
      }
      // Who closes with 1000 leaves at once; who drops out has 20 seconds to return, and `open`
      // then stops this timer. Afterwards the key is unknown, and the client begins as a new
      // member.
      const leave = () => {
        lines.delete(key);
        service().rooms.leave(contentId, member.id);
      };
      // 1000: closed on purpose.
      line.end = setTimeout(leave, code === 1000 ? 0 : lostMemberLasts).unref();
    });
  };

  return {
    createToken: (account: Account, contentId: number) => {
      const token = randomUUID();
      tokens.set(token, {account, contentId});
      return token;
    },

    upgrade: (request: IncomingMessage, socket: Duplex, head: Buffer) => {
      const {searchParams} = new URL(request.url ?? '', 'http://room');
      const known = tokens.get(searchParams.get('token') ?? '');
      const isRight = known && String(known.contentId) === searchParams.get('room');
      if (!service().switches.isConnected) {
        socket.destroy();
      } else if (!isRight) {
        // No WebSocket exists yet, so the refusal is written as plain HTTP.
        socket.end('HTTP/1.1 401 Unauthorized\r\nConnection: close\r\n\r\n');
      } else {
        const {account, contentId} = known;
        const lost = lines.get(searchParams.get('key') ?? '');
        // A key counts only for the account it was given to; with another one the client gets a
        // line of its own.
        const line = lost?.member.userId === account.id ? lost : newLine(account, contentId);
        sockets.handleUpgrade(request, socket, head, opened => open(line, opened));
      }
    },

    /** Ends all connections without a word, as a lost network does. */
    drop: () => {
      for (const socket of sockets.clients) {
        socket.terminate();
      }
    },
  };
};

export type RoomSocket = ReturnType<typeof createRoomSocket>;
