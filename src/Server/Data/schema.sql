-- Times are milliseconds since 1970. A column named "message" holds an encoded protocol message.
-- Every start makes the tables that are missing, and changes none that is there: what is new needs a table of its own, because a
-- new column would be missing in the files that players have.

CREATE TABLE IF NOT EXISTS players (
    id INTEGER PRIMARY KEY, created INTEGER NOT NULL, persona BLOB NOT NULL DEFAULT x'',
    last_login INTEGER NOT NULL DEFAULT 0, logins INTEGER NOT NULL DEFAULT 0, login_days INTEGER NOT NULL DEFAULT 0,
    invited_by INTEGER, invite_finished INTEGER NOT NULL DEFAULT 0);
CREATE INDEX IF NOT EXISTS players_by_inviter ON players (invited_by);

-- A device belongs to the player who last signed in on it. Its id opens her account, so it is kept as a hash, as the tokens are.
CREATE TABLE IF NOT EXISTS devices (
    id BLOB PRIMARY KEY, player INTEGER NOT NULL REFERENCES players ON DELETE CASCADE,
    token BLOB UNIQUE, token_end INTEGER NOT NULL, refresh BLOB NOT NULL UNIQUE, refresh_end INTEGER NOT NULL);
CREATE INDEX IF NOT EXISTS devices_by_player ON devices (player);

CREATE TABLE IF NOT EXISTS identities (
    service TEXT NOT NULL, id TEXT NOT NULL, player INTEGER NOT NULL REFERENCES players ON DELETE CASCADE,
    name TEXT NOT NULL, password BLOB, PRIMARY KEY (service, id), UNIQUE (player, service));

CREATE TABLE IF NOT EXISTS profiles (
    player INTEGER PRIMARY KEY REFERENCES players ON DELETE CASCADE, version INTEGER NOT NULL, message BLOB NOT NULL);

CREATE TABLE IF NOT EXISTS payments (
    id TEXT PRIMARY KEY, player INTEGER NOT NULL REFERENCES players ON DELETE CASCADE, status INTEGER NOT NULL, message BLOB NOT NULL);
CREATE INDEX IF NOT EXISTS payments_by_player ON payments (player, status);

-- Receipts outlive a deleted player: none may count twice.
CREATE TABLE IF NOT EXISTS receipts (
    id TEXT PRIMARY KEY, player INTEGER REFERENCES players ON DELETE SET NULL,
    product TEXT NOT NULL, cents INTEGER NOT NULL, paid INTEGER NOT NULL, owned_until INTEGER NOT NULL);
CREATE INDEX IF NOT EXISTS receipts_by_player ON receipts (player);

CREATE TABLE IF NOT EXISTS mails (
    player INTEGER NOT NULL REFERENCES players ON DELETE CASCADE, id TEXT NOT NULL,
    expire INTEGER NOT NULL, claimed INTEGER NOT NULL DEFAULT 0, message BLOB NOT NULL, PRIMARY KEY (player, id));

-- Sender and receiver are social ids. The gift of a simulated friend is written ahead: it shows from "created" on.
CREATE TABLE IF NOT EXISTS gifts (
    id TEXT PRIMARY KEY, sender TEXT NOT NULL, receiver TEXT NOT NULL, status INTEGER NOT NULL, created INTEGER NOT NULL);
CREATE INDEX IF NOT EXISTS gifts_by_sender ON gifts (sender);
CREATE INDEX IF NOT EXISTS gifts_by_receiver ON gifts (receiver);

CREATE TABLE IF NOT EXISTS support (
    id INTEGER PRIMARY KEY, player INTEGER NOT NULL REFERENCES players ON DELETE CASCADE, unread INTEGER NOT NULL, message BLOB NOT NULL);
CREATE INDEX IF NOT EXISTS support_by_player ON support (player);

CREATE TABLE IF NOT EXISTS uploads (
    name TEXT PRIMARY KEY, player INTEGER NOT NULL REFERENCES players ON DELETE CASCADE, type TEXT NOT NULL, bytes BLOB NOT NULL);
CREATE INDEX IF NOT EXISTS uploads_by_player ON uploads (player);

CREATE TABLE IF NOT EXISTS scores (
    board TEXT NOT NULL, player INTEGER NOT NULL REFERENCES players ON DELETE CASCADE,
    score INTEGER NOT NULL, extra TEXT NOT NULL, updated INTEGER NOT NULL, PRIMARY KEY (player, board));
CREATE INDEX IF NOT EXISTS scores_by_board ON scores (board, score);

-- "total" counts the bytes of all batches so far, this one included.
CREATE TABLE IF NOT EXISTS batches (total INTEGER PRIMARY KEY, received INTEGER NOT NULL, message BLOB NOT NULL);
