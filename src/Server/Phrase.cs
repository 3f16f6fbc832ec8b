namespace Server;

/// <summary>A text of the server in both languages.</summary>
internal sealed record Phrase(string Japanese, string English)
{
    public string In(string language) => language == "ja" ? Japanese : English;
}
