/*
 * Holds one log line, either read from a server message as part of its battle history or built in
 * the game from a plain text. It is only ever read from JSON, as Serialize writes nothing.
 */
using Brannock.Serialization;

namespace Requests;

/// <summary>A line of the battle's log.</summary>
public sealed class BattleLogData : IJsonSerialize
{
    public int Index;
    public TextParameter? Message;

    /// <summary>What each player puts into the message's places.</summary>
    public Dictionary<string, string?>? ReplaceText;

    public BattleLogData()
    {
    }

    /// <summary>
    /// Puts the same text into the three languages, so the line reads alike in each; ReplaceText
    /// stays null.
    /// </summary>
    public BattleLogData(int index, string text)
    {
        Index = index;
        Message = new TextParameter { Ja = text, En = text, Zh = text };
    }

    public void Serialize(IJsonWriter writer)
    {
    }

    public bool Deserialize(IJsonReader reader) =>
        reader.Read("index", out Index) || reader.ReadObject("message", ref Message) || reader.Read("replace_text", out ReplaceText);
}
