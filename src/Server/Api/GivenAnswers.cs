using System.Security.Cryptography;
using System.Text;
using Server.State;

namespace Server.Api;

/// <summary>
/// The answers to each player's last calls that changed something. A game that lost one repeats the call with the same key and gets it again,
/// so nothing is paid or granted twice. Answers may hold passwords, so each is encrypted with its key, which only the game knows.
/// </summary>
internal sealed class GivenAnswers(Database database)
{
    public static readonly Migration[] Migrations =
    [
        new(
            "answers",
            """
            create table answers (id integer primary key, player_id integer not null, call text not null, body blob not null);
            create index answers_of_player on answers (player_id);
            """),
    ];

    private const int KeptPerPlayer = 16;
    private const int BlockLength = 16;

    public byte[] Once(Player player, string key, Func<byte[]> answer)
    {
        var call = Secrets.Trace(key);
        if (database.Query("select body from answers where player_id = $1 and call = $2", row => (byte[])row[0], player.Id, call) is [var stored])
            return Decrypt(stored, key);

        var changes = database.Flush();
        var body = answer();
        if (database.Flush() == changes)
            return body;
        database.Execute("insert into answers (player_id, call, body) values ($1, $2, $3)", player.Id, call, Encrypt(body, key));
        database.Execute("delete from answers where id in (select id from answers where player_id = $1 order by id desc limit -1 offset $2)", player.Id, KeptPerPlayer);
        return body;
    }

    private static byte[] Encrypt(byte[] body, string key)
    {
        using var cipher = CipherOf(key);
        return [.. cipher.IV, .. cipher.EncryptCbc(body, cipher.IV)];
    }

    private static byte[] Decrypt(byte[] stored, string key)
    {
        using var cipher = CipherOf(key);
        return cipher.DecryptCbc(stored.AsSpan(BlockLength), stored.AsSpan(0, BlockLength));
    }

    private static Aes CipherOf(string key)
    {
        var cipher = Aes.Create();
        cipher.Key = HMACSHA256.HashData(Encoding.UTF8.GetBytes(key), "answer"u8);
        return cipher;
    }
}
