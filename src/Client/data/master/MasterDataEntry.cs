using Brannock.Serialization;
using Engine;

namespace Game.Master;

/// <summary>A row of a master table. Rows are only read; writing one fails.</summary>
public abstract class MasterDataEntry : IJsonSerialize
{
    /// <summary>The key by which the table finds the row.</summary>
    public abstract int EntryId { get; }

    public abstract bool Deserialize(IJsonReader reader);

    public virtual void Serialize(IJsonWriter writer) => throw new NotImplementedException();

    /// <summary>A text of the row in the player's language; the Japanese one where there is no other.</summary>
    protected static string InLanguage(string? japanese, string? english) => (Localization.CurrentLanguageCode == "en" ? english : null) ?? japanese ?? "";
}
