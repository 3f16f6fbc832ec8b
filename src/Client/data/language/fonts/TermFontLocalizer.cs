using Engine;

/// <summary>Gives a text the font that suits the language, as a term names it: by the font's own name, or by that of an outline for it.</summary>
public sealed class TermFontLocalizer : Component
{
    [Fill(Names = "term")]
    public string FontTerm;

    protected override void OnCreated()
    {
        var text = GetComponent<Label>()!;
        var name = Localization.Get(FontTerm);
        if (FontManager.GetFontByName(name) is { } font)
        {
            text.Font = font;
        }
        else if (FontManager.GetFontMaterialByName(name) is { } material)
        {
            text.Font = FontManager.MaterialNameToFont(material.Name);
            text.TextStyle = material;
        }
    }
}
