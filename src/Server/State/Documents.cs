using System.Text.Json;

namespace Server.State;

/// <summary>One document of each kind for every player.</summary>
internal sealed class Documents(Database database)
{
    private static readonly JsonSerializerOptions Form = new() { IgnoreReadOnlyProperties = true };

    /// <summary>The player's document; a new one where there is none yet. Changes last once it is saved.</summary>
    public T Load<T>(int playerId) where T : IDocument, new()
    {
        var found = database.Query("select content from documents where player_id = $1 and name = $2", row => row.GetString(0), playerId, T.Name);
        return found.Count == 0 ? new T() : JsonSerializer.Deserialize<T>(found[0], Form)!;
    }

    public void Save<T>(int playerId, T document) where T : IDocument =>
        database.Execute("insert or replace into documents (player_id, name, content) values ($1, $2, $3)", playerId, T.Name, JsonSerializer.Serialize(document, Form));
}
