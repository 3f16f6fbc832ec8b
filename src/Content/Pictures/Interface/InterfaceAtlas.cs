/*
 * Gathers the recipes of the fixed classes and of each ISpriteSet, packs them into rows and writes
 * one bundle with the texture, a sprite for each picture and the atlas. The work starts when the
 * step's delegate calls Bundle. Pack decides the places first, and both the drawing and the sprite
 * areas use that one list, so they agree. Recipes are measured in units, places in pixels, with
 * SpriteRecipe.Density between them.
 */
using Content.Building;
using Engine;
using SkiaSharp;

namespace Content.Pictures.Interface;

/// <summary>All small pictures of screens, on one texture so that they are drawn together.</summary>
internal sealed class InterfaceAtlas : IStepSet
{
    private const string Texture = "Interface";
    private const int Width = 2048;

    /// <summary>Pixels around each picture that repeat its edge, so that nothing of its neighbours shines in when it is drawn small.</summary>
    private const int Margin = 4;

    private readonly IReadOnlyList<ISpriteSet> sets = Sets.Of<ISpriteSet>();

    public IEnumerable<Step> Steps =>
    [
        PictureSteps.Step("interface", ["Pictures/Interface", Icons.Folder, .. sets.SelectMany(set => set.Sources)], output => output.WriteBundle("tex_interface_atlas", Bundle())),
    ];

    private IEnumerable<SpriteRecipe> All => [.. Icons.All, .. Surfaces.All, .. Parts.All, .. Emblems.All, .. EffectShapes.All, .. sets.SelectMany(set => set.Sprites)];

    private BundleWriter Bundle()
    {
        var bundle = new BundleWriter();
        // The height must be known before the texture is made. Sorting by height keeps rows tight,
        // and as it is stable, pictures of equal size keep the order of All.
        var places = Pack([.. All.OrderByDescending(recipe => recipe.Height).ThenByDescending(recipe => recipe.Width)], out var height);
        bundle.Add(Texture, AssetKinds.Texture, PictureFile.Exact(Width, height, canvas =>
        {
            foreach (var (recipe, x, y) in places)
                Draw(canvas, recipe, x, y);
        }));
        foreach (var (recipe, x, y) in places)
        {
            // The area leaves out the margin, so the repeated edge is in the texture but not in
            // the sprite.
            var area = new Rect(x, y, recipe.Width * SpriteRecipe.Density, recipe.Height * SpriteRecipe.Density);
            bundle.AddSprite(recipe.Name, Texture, area, recipe.Border, SpriteRecipe.Density);
        }

        bundle.AddAtlas(Texture, places.Select(place => place.Recipe.Name));
        return bundle;
    }

    /// <summary>Puts the pictures in rows, the highest first.</summary>
    private static List<(SpriteRecipe Recipe, int X, int Y)> Pack(IReadOnlyList<SpriteRecipe> recipes, out int height)
    {
        var places = new List<(SpriteRecipe, int, int)>();
        var (x, y, rowHeight) = (0, 0, 0);
        foreach (var recipe in recipes)
        {
            var (wide, high) = (recipe.Width * SpriteRecipe.Density + 2 * Margin, recipe.Height * SpriteRecipe.Density + 2 * Margin);
            // A picture that does not fit starts a new row below the highest one so far: at x =
            // 2000, one that is 100 wide with its margins goes to x = 0. It must itself fit into
            // Width.
            if (x + wide > Width)
                (x, y, rowHeight) = (0, y + rowHeight, 0);
            places.Add((recipe, x + Margin, y + Margin));
            x += wide;
            rowHeight = Math.Max(rowHeight, high);
        }

        height = y + rowHeight;
        return places;
    }

    private static void Draw(SKCanvas canvas, SpriteRecipe recipe, int x, int y)
    {
        var (wide, high) = (recipe.Width * SpriteRecipe.Density, recipe.Height * SpriteRecipe.Density);
        // Each picture gets a surface of its own, which cuts off what is drawn past its edge
        // before it can reach a neighbour.
        using var picture = Drawing.Draw(wide, high, own =>
        {
            own.Scale(SpriteRecipe.Density);
            recipe.Draw(own);
        });
        // Clamp repeats the outermost pixels beyond the picture, and the rectangle drawn below is
        // larger by Margin on each side, so the repeated pixels fill the margin. The translation
        // puts the shader's origin at the picture's place.
        using var paint = new SKPaint { Shader = picture.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, SKMatrix.CreateTranslation(x, y)) };
        canvas.DrawRect(x - Margin, y - Margin, wide + 2 * Margin, high + 2 * Margin, paint);
    }
}
