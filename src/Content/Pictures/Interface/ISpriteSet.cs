namespace Content.Pictures.Interface;

/// <summary>The small pictures that one feature adds to the atlas. The builder finds every class of this kind by itself.</summary>
internal interface ISpriteSet
{
    /// <summary>The files and folders that they are made from, their code too.</summary>
    string[] Sources { get; }

    IEnumerable<SpriteRecipe> Sprites { get; }
}
