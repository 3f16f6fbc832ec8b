-- A player with something in each of the tables and stored properties. Whoever adds one adds it here; what stands here stays, since it stands in the players' saves too.
PRAGMA user_version=2;
PRAGMA foreign_keys=OFF;
BEGIN TRANSACTION;
CREATE TABLE migrations (name text primary key) without rowid;
INSERT INTO migrations VALUES('answers');
INSERT INTO migrations VALUES('battles');
INSERT INTO migrations VALUES('boards');
INSERT INTO migrations VALUES('boards/new');
INSERT INTO migrations VALUES('clock');
INSERT INTO migrations VALUES('clock/left');
INSERT INTO migrations VALUES('follows');
INSERT INTO migrations VALUES('guilds');
INSERT INTO migrations VALUES('guilds/chat');
INSERT INTO migrations VALUES('guilds/offers');
INSERT INTO migrations VALUES('players');
INSERT INTO migrations VALUES('players/guests');
INSERT INTO migrations VALUES('players/left');
INSERT INTO migrations VALUES('players/moving');
INSERT INTO migrations VALUES('players/names');
INSERT INTO migrations VALUES('players/residents');
INSERT INTO migrations VALUES('rankings');
INSERT INTO migrations VALUES('rankings/moves');
INSERT INTO migrations VALUES('residents');
INSERT INTO migrations VALUES('residents/bouts');
INSERT INTO migrations VALUES('residents/errands');
INSERT INTO migrations VALUES('residents/guild_visits');
INSERT INTO migrations VALUES('reviews');
INSERT INTO migrations VALUES('reviews/renamed_skills');
CREATE TABLE players (
    id integer primary key autoincrement,
    client_key text not null unique,
    session_key text unique,
    linkage_id text unique,
    linkage_key text,
    name text not null,
    language text not null,
    registered_at text not null,
    plate_id integer not null default 10000101,
    level integer not null default 1,
    exp integer not null default 0,
    free_crystal integer not null default 0,
    toll_crystal integer not null default 0,
    medal integer not null default 0,
    battle_watching_allow integer not null default 1
, is_resident integer not null default 0, is_moving integer not null default 0, is_guest integer not null default 0);
INSERT INTO players VALUES(1,'client 1','session 1','LINKAGE1','linkage 1','Mira','en','2026-06-01 12:00:00',101,7,30,3000,500,90,1,0,0,0);
INSERT INTO players VALUES(2,'client 2','session 2','LINKAGE2','linkage 2','Jon','ja','2026-06-01 12:00:00',101,7,30,3000,500,90,1,0,0,1);
CREATE TABLE documents (
    player_id integer not null references players (id),
    name text not null,
    content text not null,
    primary key (player_id, name)
) without rowid;
INSERT INTO documents VALUES(1,'bookmarks','{"Cards":[1010],"Shields":[10]}');
INSERT INTO documents VALUES(1,'box_slots','{"Slots":{"1":{"BoxId":1009101,"PutAt":"2026-06-01T12:00:00"}}}');
INSERT INTO documents VALUES(1,'clears','{"Scenarios":[1]}');
INSERT INTO documents VALUES(1,'collection','{"Cards":{"1010":3},"Shields":{"10":2}}');
INSERT INTO documents VALUES(1,'decks','{"Slots":11,"LastId":1,"Starter":1,"Decks":[{"Id":1,"Number":1,"Name":"Cranes","Wins":3,"Losses":2,"Draws":1,"Cards":{"0":1010},"Shields":{"0":10}}]}');
INSERT INTO documents VALUES(1,'inventory','{"Stocks":{"Title":{"1":1},"Plate":{"101":1},"Playmat":{"1":1},"TreasureBox":{"1009101":2},"Key":{"0":5},"PackTicket":{"1":12}}}');
INSERT INTO documents VALUES(1,'invitations','{"Host":2,"Guests":[2],"HasNews":true}');
INSERT INTO documents VALUES(1,'lessons','{"AreBegun":true,"AreDone":true,"Steps":{"1":2}}');
INSERT INTO documents VALUES(1,'missions','{"Day":"2026-06-01T00:00:00","Tallies":{"1":{"Since":"2026-06-01T12:00:00","Count":2,"Former":{"Since":"2026-06-01T12:00:00","Count":1,"Former":null}}},"Completed":[{"MissionId":1,"Kind":1,"Start":"2026-06-01T12:00:00","End":"2026-07-01T00:00:00","IsLucky":true,"Rewards":[{"Kind":101,"Count":2,"MasterId":null}]}]}');
INSERT INTO documents VALUES(1,'presents','{"LastId":3,"LastBeforeSetback":1,"Waiting":[{"Id":3,"Reward":{"Kind":100,"Count":1,"MasterId":1009101},"Message":{"Japanese":"ようこそ！","English":"Welcome!"},"CreatedAt":"2026-06-01T12:00:00","ExpiresAt":"2026-07-01T12:00:00","ReceivedAt":"2026-06-01T12:00:00"}],"Expired":[{"Id":2,"Reward":{"Kind":100,"Count":1,"MasterId":1009101},"Message":{"Japanese":"ようこそ！","English":"Welcome!"},"CreatedAt":"2026-06-01T12:00:00","ExpiresAt":"2026-07-01T12:00:00","ReceivedAt":"2026-06-01T12:00:00"}],"History":[{"Id":1,"Reward":{"Kind":100,"Count":1,"MasterId":1009101},"Message":{"Japanese":"ようこそ！","English":"Welcome!"},"CreatedAt":"2026-06-01T12:00:00","ExpiresAt":"2026-07-01T12:00:00","ReceivedAt":"2026-06-01T12:00:00"}]}');
INSERT INTO documents VALUES(1,'profile','{"Comment":{"Japanese":"折ります。","English":"I fold."},"TitleIds":[1,2,3],"Feats":{"Level":1,"Grade":2,"Days":3,"Battles":4,"Wins":5,"LightWins":6,"DarkWins":7,"FireWins":8,"WaterWins":9,"RankedWins":10,"RankedLosses":11,"RankedDraws":12,"ShieldsBroken":13,"SpellsPlayed":14,"UnitsRevived":15,"Lessons":16,"Puzzles":17,"Episodes":18,"BattlesWatched":19,"DecksSaved":20,"PacksOpened":21,"CardsCrafted":22,"BoxesOpened":23,"Missions":24,"Follows":25,"Reviews":26,"Guilds":27},"BestRank":13,"BestRating":1500,"SeenAt":"2026-06-01T12:00:00","HasNews":true,"FirstNewMessage":1,"HasNewTitle":true,"HasNewFollower":true,"FirstNewFollow":1,"HasGuildNews":true,"FirstNewOffer":1}');
INSERT INTO documents VALUES(1,'purchases','{"Tallies":{"1":{"Count":2,"Period":"2026-06-01T00:00:00"}},"AnnouncedMonth":"2026-06-01T00:00:00"}');
INSERT INTO documents VALUES(1,'ranking_entries','{"Open":[{"RankingId":1,"Begin":"2026-06-01T00:00:00","Entrant":1}],"Unseen":[1]}');
INSERT INTO documents VALUES(1,'rating','{"Prompts":1,"IsGiven":true}');
INSERT INTO documents VALUES(1,'seen_episodes','{"Ids":[1],"HasSeenFilm":true}');
INSERT INTO documents VALUES(1,'serial_codes','{"Used":["09090909"]}');
INSERT INTO documents VALUES(1,'standing','{"Grade":5,"GradeLevel":2,"Streak":2,"Wins":3,"Losses":1,"BattlePoint":40,"RatingPoint":1500,"Position":8,"RatingPosition":6}');
INSERT INTO documents VALUES(1,'visits','{"Count":9,"Days":4,"LastDay":"2026-06-01T00:00:00","Season":3,"RestoredFrom":null,"WasInvitedToGuild":true,"ReadNotices":[1]}');
CREATE TABLE left_devices (key text primary key) without rowid;
INSERT INTO left_devices VALUES('left');
CREATE TABLE clock (id integer primary key, latest text not null);
INSERT INTO clock VALUES(1,'2026-06-01 12:00:00');
CREATE TABLE clock_left (latest text not null);
INSERT INTO clock_left VALUES('2026-06-01 12:00:00');
CREATE TABLE answers (id integer primary key, player_id integer not null, call text not null, body blob not null);
INSERT INTO answers VALUES(1,1,'home/index',X'7b7d');
CREATE TABLE resident_shares (name text primary key) without rowid;
INSERT INTO resident_shares VALUES('homes');
CREATE TABLE room_numbers (last integer not null);
INSERT INTO room_numbers VALUES(100001);
CREATE TABLE battles (
    id integer primary key,
    type integer not null,
    edition text not null,
    match text not null,
    step integer not null default 0,
    results text,
    started_at text not null,
    ended_at text
);
INSERT INTO battles VALUES(100001,2,'1','{}',9,'{}','2026-06-01 12:00:00','2026-06-01 12:00:00');
CREATE TABLE battle_choices (
    battle_id integer not null references battles (id),
    number integer not null,
    side integer not null,
    choice text not null,
    primary key (battle_id, number)
) without rowid;
INSERT INTO battle_choices VALUES(100001,1,0,'{"do":"concede"}');
CREATE TABLE battle_seats (
    player_id integer not null references players (id),
    battle_id integer not null references battles (id),
    side integer not null,
    result integer,
    is_current integer not null,
    primary key (player_id, battle_id)
) without rowid;
INSERT INTO battle_seats VALUES(1,100001,0,1,0);
CREATE TABLE follows (
    id integer primary key,
    follower_id integer not null references players (id),
    followed_id integer not null references players (id),
    unique (follower_id, followed_id)
);
INSERT INTO follows VALUES(1,1,2);
CREATE TABLE board_messages (
    id integer primary key autoincrement,
    owner_id integer not null references players (id),
    author_id integer not null references players (id),
    japanese text not null,
    english text not null,
    posted_at text not null
, is_new integer not null default 0);
INSERT INTO board_messages VALUES(1,1,2,'やあ！','Hello!','2026-06-01 12:00:00',1);
CREATE TABLE scores (
    ranking integer not null,
    term text not null,
    entrant integer not null,
    points integer not null,
    primary key (ranking, term, entrant)
) without rowid;
INSERT INTO scores VALUES(1,'2026-06-01',1,40);
CREATE TABLE score_moves (
    id integer primary key,
    ranking integer not null,
    entrant integer not null,
    term text not null,
    points integer not null,
    target text not null,
    target_points integer not null
);
INSERT INTO score_moves VALUES(1,1,1,'2026-06-01',40,'2026-07-01',0);
CREATE TABLE ratings (
    kind integer not null,
    base_id integer not null,
    player_id integer not null references players (id),
    star integer not null,
    primary key (kind, base_id, player_id)
) without rowid;
INSERT INTO ratings VALUES(1,101,1,5);
CREATE TABLE reviews (
    id integer primary key autoincrement,
    kind integer not null,
    base_id integer not null,
    author_id integer not null references players (id),
    star integer not null,
    japanese text not null,
    english text not null,
    deck text,
    written_at text not null,
    likes integer not null default 0,
    unique (author_id, kind, base_id)
);
INSERT INTO reviews VALUES(1,1,101,1,5,'いいね。','Good.','{}','2026-06-01 12:00:00',1);
CREATE TABLE review_likes (
    review_id integer not null references reviews (id) on delete cascade,
    player_id integer not null references players (id),
    liked_at text not null,
    primary key (review_id, player_id)
) without rowid;
INSERT INTO review_likes VALUES(1,2,'2026-06-01 12:00:00');
CREATE TABLE review_reports (
    review_id integer not null references reviews (id) on delete cascade,
    player_id integer not null references players (id),
    primary key (review_id, player_id)
) without rowid;
INSERT INTO review_reports VALUES(1,2);
CREATE TABLE star_totals (
    kind integer not null,
    base_id integer not null,
    star integer not null,
    ratings integer not null default 0,
    reviews integer not null default 0,
    decks integer not null default 0,
    primary key (kind, base_id, star)
) without rowid;
INSERT INTO star_totals VALUES(1,101,5,1,1,1);
CREATE TABLE resident_bouts (id integer primary key, played_until text not null);
INSERT INTO resident_bouts VALUES(1,'2026-06-01 12:00:00');
CREATE TABLE errands (
    id integer primary key,
    due_at text not null,
    resident_id integer not null references players (id),
    player_id integer not null references players (id),
    review_id integer references reviews (id) on delete cascade
);
INSERT INTO errands VALUES(1,'2026-06-01 12:00:00',2,1,1);
CREATE TABLE guilds (
    id integer primary key autoincrement,
    name text not null unique collate nocase,
    description_ja text not null,
    description_en text not null,
    accept_condition integer not null,
    chat_clock integer not null default 0
);
INSERT INTO guilds VALUES(1,'Paper Birds','鳥','Birds',0,1);
CREATE TABLE guild_members (
    id integer primary key,
    player_id integer not null unique references players (id),
    guild_id integer not null references guilds (id) on delete cascade,
    role integer not null
);
INSERT INTO guild_members VALUES(1,1,1,1);
CREATE TABLE guild_offers (
    id integer primary key,
    guild_id integer not null references guilds (id) on delete cascade,
    player_id integer not null references players (id),
    is_invitation integer not null,
    made_at text not null,
    unique (guild_id, player_id, is_invitation)
);
INSERT INTO guild_offers VALUES(1,1,2,1,'2026-06-01 12:00:00');
CREATE TABLE guild_messages (
    guild_id integer not null references guilds (id) on delete cascade,
    timestamp integer not null,
    player_id integer not null references players (id),
    text_ja text not null,
    text_en text not null,
    primary key (guild_id, timestamp)
) without rowid;
INSERT INTO guild_messages VALUES(1,1,1,'やあ！','Hello!');
CREATE TABLE guild_visits (
    guild_id integer not null references guilds (id) on delete cascade,
    player_id integer not null references players (id),
    due_at text not null
);
INSERT INTO guild_visits VALUES(1,2,'2026-06-01 12:00:00');
DELETE FROM sqlite_sequence;
INSERT INTO sqlite_sequence VALUES('players',2);
INSERT INTO sqlite_sequence VALUES('board_messages',1);
INSERT INTO sqlite_sequence VALUES('reviews',1);
INSERT INTO sqlite_sequence VALUES('guilds',1);
CREATE INDEX players_by_name on players (name collate nocase);
CREATE INDEX answers_of_player on answers (player_id);
CREATE INDEX current_battle_seats on battle_seats (player_id) where is_current;
CREATE INDEX follows_by_followed on follows (followed_id);
CREATE INDEX board_messages_by_owner on board_messages (owner_id);
CREATE INDEX scores_by_place on scores (ranking, term, points desc, entrant);
CREATE INDEX reviews_by_date on reviews (kind, base_id, id);
CREATE INDEX reviews_by_likes on reviews (kind, base_id, likes, id);
CREATE TRIGGER rating_added after insert on ratings begin
    insert into star_totals (kind, base_id, star, ratings) values (new.kind, new.base_id, new.star, 1) on conflict do update set ratings = ratings + 1;
end;
CREATE TRIGGER rating_removed after delete on ratings begin
    update star_totals set ratings = ratings - 1 where (kind, base_id, star) = (old.kind, old.base_id, old.star);
end;
CREATE TRIGGER review_added after insert on reviews begin
    update star_totals set reviews = reviews + 1, decks = decks + (new.deck is not null) where (kind, base_id, star) = (new.kind, new.base_id, new.star);
end;
CREATE TRIGGER review_removed after delete on reviews begin
    update star_totals set reviews = reviews - 1, decks = decks - (old.deck is not null) where (kind, base_id, star) = (old.kind, old.base_id, old.star);
end;
CREATE TRIGGER like_added after insert on review_likes begin
    update reviews set likes = likes + 1 where id = new.review_id;
end;
CREATE TRIGGER like_removed after delete on review_likes begin
    update reviews set likes = likes - 1 where id = old.review_id;
end;
CREATE INDEX guild_members_by_guild on guild_members (guild_id);
CREATE INDEX guild_offers_by_player on guild_offers (player_id);
COMMIT;
