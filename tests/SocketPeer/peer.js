// node peer.js SECRET: prints its port, and ends when its input does. It shares no code with the game.
const zlib = require('zlib');
const http = require('http').createServer();
const io = new (require('socket.io').Server)(http, { transports: ['websocket'] });
const key = Buffer.from(process.argv[2]);

function rc4(bytes) {
  const s = [...Array(256).keys()];
  for (let i = 0, j = 0; i < 256; i++) {
    j = (j + s[i] + key[i % key.length]) & 255;
    [s[i], s[j]] = [s[j], s[i]];
  }
  let i = 0, j = 0;
  return Buffer.from(bytes.map(byte => {
    i = (i + 1) & 255;
    j = (j + s[i]) & 255;
    [s[i], s[j]] = [s[j], s[i]];
    return byte ^ s[(s[i] + s[j]) & 255];
  }));
}

// A message whose only field is number 1, a short text.
const text = value => Buffer.concat([Buffer.from([0x0a, value.length]), Buffer.from(value)]);

io.on('connection', socket => {
  const query = socket.handshake.query;
  socket.emit('/push', 'SListMail');
  socket.emit('/push', 'ClientConfig', rc4(text(`${query['x-token']} ${query['x-encrypted']} ${query['x-platform']}`)));
  // Each request is answered in a way of its own; SocketTests says what the game makes of it.
  // The profile is field 1 of both messages: what came packed is pushed back as it is.
  socket.on('CCreateProfile', (body, packed, ack) => {
    const plain = packed ? zlib.gunzipSync(rc4(body)) : rc4(body);
    ack('0', '', rc4(zlib.gzipSync(Buffer.alloc(0))), true);
    socket.emit('/push', 'SGetProfile', rc4(packed ? plain : Buffer.alloc(0)));
  });
  socket.on('CHeartBeat', (body, packed, ack) => ack('0', '', rc4(Buffer.from([0x08, 42]))));
  socket.on('CListGifts', (body, packed, ack) => ack('-1', 'below zero', null));
  // A text of 99 bytes that ends before its first.
  socket.on('CGetActivities', (body, packed, ack) => ack('0', '', rc4(Buffer.from([0x0a, 99]))));
  socket.on('CListInvited', () => socket.disconnect(true));
});

http.listen(0, '127.0.0.1', () => console.log(http.address().port));
process.stdin.on('end', () => process.exit()).resume();
