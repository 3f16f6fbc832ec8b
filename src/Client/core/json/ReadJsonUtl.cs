using Newtonsoft.Json;

namespace Brannock.Serialization;

/// <summary>Finds properties in a stream of tokens without any record.</summary>
public static class ReadJsonUtl
{
    /// <summary>Goes on to the next property name, however deep it lies.</summary>
    public static bool ReadNextProperty(JsonReader reader, out string propertyName)
    {
        propertyName = "";
        while (reader.Read())
        {
            if (reader.TokenType != JsonToken.PropertyName)
                continue;
            propertyName = (string)reader.Value!;
            return true;
        }

        return false;
    }

    /// <summary>Goes on to a property of this object, so that the next read yields its value. Those before it are skipped whole.</summary>
    public static bool ReadUntil(JsonReader reader, string propertyName)
    {
        while (reader.Read())
        {
            if (reader.TokenType != JsonToken.PropertyName)
                continue;
            if ((string)reader.Value! == propertyName)
                return true;
            reader.Skip();
        }

        return false;
    }
}
