-- What accounts say of characters: one comment on each.
CREATE TABLE comments (
    -- A deleted one's number never comes back: a late like would reach another comment.
    id INTEGER PRIMARY KEY AUTOINCREMENT,
    character INTEGER NOT NULL,
    uid INTEGER NOT NULL REFERENCES accounts,
    text TEXT NOT NULL,
    likes INTEGER NOT NULL DEFAULT 0,
    UNIQUE (character, uid)
);

CREATE INDEX comments_by_likes ON comments (character, likes);

CREATE TABLE comment_likes (
    comment INTEGER NOT NULL REFERENCES comments ON DELETE CASCADE,
    uid INTEGER NOT NULL REFERENCES accounts,
    PRIMARY KEY (comment, uid)
);
