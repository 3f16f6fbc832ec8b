namespace Engine;

/// <summary>Brings the texts of a bundle into <see cref="Localization"/> while its object lives. The object's name is the owner's.</summary>
public sealed class LanguageSource : Component
{
    private TextSource? source;

    /// <summary>Tables named after their categories; see <see cref="TextSource.Import"/>.</summary>
    [Fill]
    public TextAsset[] Tables { get; set; } = [];

    /// <inheritdoc cref="TextSource.SheetAddress"/>
    [Fill]
    public string SheetAddress { get; set; } = "";

    protected internal override void OnCreated()
    {
        source = new TextSource(Name) { SheetAddress = SheetAddress };
        foreach (var table in Tables)
        {
            if (source.Import(table.Name, table.Text, true) is { } error)
                Log.Error($"The texts \"{table.Name}\" of {Name}: {error}");
        }

        Localization.AddSource(source);
    }

    protected internal override void OnDestroyed()
    {
        if (source is not null)
            Localization.RemoveSource(source);
    }
}
