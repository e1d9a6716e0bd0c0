/*
 * Translates between the binary frames on a live connection and plain objects. The schema is
 * parsed once on loading, and both directions look up their message type in it. Frames hold
 * length-prefixed messages, so one frame can carry several commands.
 */
import protobuf from 'protobufjs';

/**
 * The field numbers are the wire format: changing one breaks clients, while names matter only to
 * this code.
 */
const { root } = protobuf.parse(`
  syntax = "proto3";
  message Command { uint32 id = 1; Connect connect = 4; Channel subscribe = 5; Channel unsubscribe = 6; }
  message Connect { string token = 1; }
  message Channel { string channel = 1; }
  message Reply {
    uint32 id = 1; Error error = 2; Push push = 4; Connected connect = 5; Empty subscribe = 6; Empty unsubscribe = 7;
  }
  message Error { uint32 code = 1; string message = 2; bool temporary = 3; }
  message Connected { string client = 1; string version = 2; map<string, Empty> subs = 6; uint32 ping = 7; bool pong = 8; }
  message Empty {}
  message Push { string channel = 2; Publication pub = 4; Unsubscribe unsubscribe = 7; }
  message Publication { bytes data = 4; }
  message Unsubscribe { uint32 code = 2; string reason = 3; }
`);
const Command = root.lookupType('Command');
const Reply = root.lookupType('Reply');

/**
 * Fields that the client left out are missing here, not set to defaults. A ping's response
 * therefore has no id.
 */
export interface Command {
  id?: number;
  connect?: { token?: string };
  subscribe?: { channel?: string };
  unsubscribe?: { channel?: string };
}

export interface Reply {
  id?: number;
  error?: { code: number; message: string };
  push?: { channel: string; pub?: { data: Uint8Array }; unsubscribe?: { code: number; reason: string } };
  connect?: { client: string; version: string; subs: Record<string, object>; ping: number; pong: boolean };
  subscribe?: object;
  unsubscribe?: object;
}

/**
 * An empty reply, which serves as a ping, becomes a single zero byte: its length.
 */
export const encodeReply = (reply: Reply) => Reply.encodeDelimited(Reply.create(reply)).finish();

/** Decodes all commands in a frame. Throws if the frame is malformed. */
export function decodeCommands(frame: Uint8Array): Command[] {
  const reader = protobuf.Reader.create(frame);
  const commands: Command[] = [];
  // Each decoding moves the reader past one message, which ends the loop.
  while (reader.pos < reader.len) commands.push(Command.toObject(Command.decodeDelimited(reader)));
  return commands;
}
