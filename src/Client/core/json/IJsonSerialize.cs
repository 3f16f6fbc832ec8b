namespace Brannock.Serialization;

/// <summary>A record that writes and reads its JSON by hand, property by property.</summary>
public interface IJsonSerialize
{
    /// <summary>Writes the properties, one call each; the object around them is already open.</summary>
    void Serialize(IJsonWriter writer);

    /// <summary>Is called for each property of the record's object and answers whether the record took its value.</summary>
    bool Deserialize(IJsonReader reader);
}
