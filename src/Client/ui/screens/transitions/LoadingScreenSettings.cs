using Engine;

/// <summary>A page of the loading screen: a character and what there is to tell about it, in words or by terms.</summary>
[Fill]
public class LoadingScreenSettings
{
    public Sprite? Background { get; set; }

    public Sprite? Character { get; set; }

    public Sprite? Element { get; set; }

    public Sprite? BoxFrameTop { get; set; }

    public Sprite? BoxFrameBottom { get; set; }

    public string BoxText { get; set; } = "";

    public string CharacterName { get; set; } = "";

    public string CharacterTitle { get; set; } = "";

    public string EnglishName { get; set; } = "";
}
