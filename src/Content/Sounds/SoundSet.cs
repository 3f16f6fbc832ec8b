namespace Content.Sounds;

/// <summary>The short sounds of one feature, which get a bundle of their own. The builder finds every class of this kind by itself.</summary>
/// <param name="source">The folder or file of its code.</param>
/// <param name="category">With which of the sound manager's categories they are loaded.</param>
internal abstract class SoundSet(string source, string category)
{
    /// <summary>From the first screen on; for the sounds that come with the program.</summary>
    protected const string Always = "common_se";

    /// <summary>From the menu on, battles included.</summary>
    protected const string Menu = "menu_se";

    protected const string Battle = "battle_skills";

    public string Source => source;

    public string Category => category;

    /// <summary>By the names under which the game plays them.</summary>
    public abstract Dictionary<string, Func<SoundBuffer>> Sounds { get; }
}
