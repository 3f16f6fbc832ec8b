using Engine;

/// <summary>Decides whether others may see what a player has typed. It lives as long as the game.</summary>
public sealed class BadWordFilterManager : SingletonComponent<BadWordFilterManager>
{
    /// <summary>Signs that only separate.</summary>
    private const string Ignores = " ._,/=-!:;\u3000．＿，／＝－！：；＋～、。・";

    /// <summary>Names that nobody may have, one in each line.</summary>
    [Fill]
    private string ignoreNameWords = "";

    /// <summary>Texts that are bad only as a whole, one in each line.</summary>
    [Fill]
    private string perfectMatchWords = "";

    /// <summary>The game's own bad words, one in each line; without any, those of <see cref="customSource"/>.</summary>
    [Fill]
    private string customBadWords = "";

    /// <summary>Further ones.</summary>
    [Fill]
    private List<string> customWords = [];

    /// <summary>Finds bad words; it gets the game's own before it is switched on.</summary>
    [Fill]
    private BadWordProvider? specialProviderText;

    [Fill]
    private BadWordSource? customSource;

    private List<string> ignoreNameList = [];
    private List<string> perfectMatchList = [];

    /// <summary>The text without signs that only separate.</summary>
    public static string SimbolTrim(string text) => string.Concat(text.Where(letter => !Ignores.Contains(letter)));

    /// <summary>The text with the letters, digits and blanks of ASCII in place of wide ones.</summary>
    public static string Zen2Han(string text) => GameUtility.ToHalfWidth(text).Replace('\u3000', ' ');

    /// <summary>Whether a text is one of a list's; case counts.</summary>
    public static bool ExactMatch(string text, List<string> list) => list.Contains(text);

    /// <summary>Whether a text has only letters, digits and a few signs that every player can read.</summary>
    /// <param name="input">What was typed.</param>
    /// <param name="enter">Whether it may have several lines.</param>
    public static bool ValidateInput(string input, bool enter) => input.All(letter => IsAllowed(letter) || (enter && letter == '\n'));

    /// <summary>Whether a text has only what a player may choose for their name: those without the marks of a sentence.</summary>
    public static bool ValidateName(string name) => name.All(IsOfName);

    /// <summary>The text with asterisks over what is bad. One that has nothing bad stays as it is.</summary>
    public string Clearing(string source)
    {
        if (ExactMatch(source))
            return new string('*', source.Length);
        var cleared = Zen2Han(source);
        if (specialProviderText.Exists())
        {
            specialProviderText.IsSimple = false;
            cleared = specialProviderText.ReplaceBadWords(cleared);
            specialProviderText.IsSimple = true;
            cleared = specialProviderText.ReplaceAll(cleared);
        }

        return cleared.Contains('*') ? cleared : source;
    }

    /// <summary>Whether a text has something bad.</summary>
    public bool Check(string text) => text.Length > 0 && Clearing(text) != text;

    /// <summary>Clears a text, and answers whether that was necessary.</summary>
    public bool CheckAndClearing(ref string text)
    {
        var old = text;
        text = Clearing(text);
        return text != old;
    }

    /// <summary>Whether a text is bad as a whole.</summary>
    public bool ExactMatch(string text) => ExactMatch(text, perfectMatchList);

    /// <summary>Whether nobody may have a name.</summary>
    public bool IgnoreNameCheck(string text) => ExactMatch(text, ignoreNameList);

    protected override void OnStarted()
    {
        if (SceneObject.Parent is null)
            Stage.Current.Scenes.Keep(SceneObject);
        ignoreNameList = LinesOf(ignoreNameWords);
        perfectMatchList = LinesOf(perfectMatchWords);
        if (specialProviderText is null)
            return;
        var own = customBadWords.Length > 0 ? LinesOf(customBadWords) : customSource?.Words ?? [];
        specialProviderText.Sources = [.. specialProviderText.Sources, new BadWordSource { Words = [.. own, .. customWords] }];
        specialProviderText.SceneObject.SetActive(true);
    }

    private static List<string> LinesOf(string text) => [.. text.Split(['\r', '\n'], StringSplitOptions.RemoveEmptyEntries)];

    private static bool IsAllowed(char letter) => IsOfName(letter) || letter is '?' or '？' or '\u0085' or '~' or '…' or '～';

    private static bool IsOfName(char letter) => letter
        is (>= 'a' and <= 'z') or (>= 'A' and <= 'Z') or (>= '0' and <= '9')
        or (>= 'Ａ' and <= 'Ｚ') or (>= '０' and <= '９')
        or (>= '\u4E00' and <= '\u9FA5') or (>= '\u3040' and <= '\u30FF')
        or '-' or ' ' or '_' or '.';
}
