/*
 * Writes bundles with BundleWriter, opens them from memory or a file, and checks what loading,
 * unloading and releasing do to their assets. Leaf and Tree are small assets that remember the
 * thread they were made on; their loaders turn entries of kind "leaf" and "tree" into them.
 * Garden() gives most tests their content. Asynchronous loads need frames to complete, so tests
 * start them and then call Finish(). Open bundles are listed in the static Bundle.Open, through
 * which assets in one bundle find parts in another.
 */
using System.Numerics;
using System.Runtime.CompilerServices;
using SkiaSharp;
using Xunit;

namespace Engine.Tests;

public sealed class BundleTests
{
    private readonly Stage stage = new();

    /// <summary>
    /// Loaders are registered statically, so this runs once for the class and not for each test
    /// instance that xUnit makes.
    /// </summary>
    static BundleTests()
    {
        AssetLoaders.Register(new LeafLoader());
        AssetLoaders.Register(new TreeLoader());
    }

    [Fact]
    public void AssetsAreFoundByExactNameAndType()
    {
        var bundle = Bundle.FromMemory("garden", Garden().ToArray());
        // Names come sorted by character code, capitals first, and not in the order Garden() adds
        // them.
        Assert.Equal(["Oak", "leaf1", "leaf2", "note"], bundle.AssetNames);
        Assert.True(bundle.Contains("Oak"));
        Assert.False(bundle.Contains("oak"));
        // A name in the wrong case and, below, a type that does not fit both give null instead of
        // throwing.
        Assert.Null(bundle.Load<TextAsset>("Note"));
        Assert.Null(bundle.Load<Leaf>("note"));
        Assert.Equal("覚え書き", bundle.Load<TextAsset>("note")!.Text);
        // Oak lists leaf2 and then leaf1, so index 1 is leaf1. Loading it by name must give the
        // very same object.
        Assert.Same(bundle.Load<Leaf>("leaf1"), bundle.Load<Tree>("Oak")!.Leaves[1]);
        Assert.Equal(2, bundle.LoadAll<Leaf>().Count);
        Assert.IsType<Leaf>(bundle.Load("leaf2", typeof(object)));
    }

    [Fact]
    public void LoadingBesideTheFrameDecodesPartsThereAndMakesSceneObjectsHere()
    {
        var bundle = Bundle.FromMemory("garden", Garden().ToArray());
        AssetLoad[] loads =
        [
            bundle.LoadAsync<Tree>("Oak"),
            bundle.LoadWithPartsAsync("Oak", typeof(Leaf)),
            bundle.LoadAllAsync(typeof(TextAsset)),
            bundle.LoadAsync<Leaf>("none"),
        ];
        var completed = 0;
        foreach (var load in loads)
            load.Completed += _ => completed++;
        // Nothing is finished before a frame has run, not even the load of a name that does not
        // exist.
        Assert.All(loads, load => Assert.True(load.KeepWaiting && load.Asset is null));

        Finish();
        // The load that finds nothing must complete too, or whoever waits for it would wait
        // forever.
        Assert.Equal(loads.Length, completed);
        var tree = Assert.IsType<Tree>(loads[0].Asset);
        Assert.Equal(Environment.CurrentManagedThreadId, tree.Thread);
        // Leaves are made on another thread, while the tree, whose loader asks for the main
        // thread, is made on the one running the frames.
        Assert.All(tree.Leaves, leaf => Assert.NotEqual(tree.Thread, leaf.Thread));
        Assert.Equal(tree.Leaves, loads[1].Assets);
        Assert.Equal("note", Assert.IsType<TextAsset>(loads[2].Asset).Name);
        Assert.Null(loads[3].Asset);
    }

    [Fact]
    public void AnAssetMayReferToAnotherOpenBundle()
    {
        var leaves = new BundleWriter();
        leaves.Add("far", "leaf", [1]);
        var trees = new BundleWriter();
        trees.Add("Elm", "tree", [], "far");
        // Loop refers to itself, so it could never have its part ready first; loading it must end
        // with null and not run on without end.
        trees.Add("Loop", "tree", [], "Loop");
        var bundle = Bundle.FromMemory("trees", trees.ToArray());
        Assert.Null(bundle.Load<Tree>("Elm"));
        Assert.Null(bundle.Load<Tree>("Loop"));

        var other = Bundle.FromMemory("leaves", leaves.ToArray());
        // The same load gave null before the second bundle was open, so a failed load must not be
        // remembered.
        Assert.Same(other.Load<Leaf>("far"), bundle.Load<Tree>("Elm")!.Leaves[0]);
        Assert.Same(other.Load<Leaf>("far"), Bundle.Find<Leaf>("far"));
        Assert.Equal([bundle, other], Bundle.Open);
    }

    [Fact]
    public void UnloadingEndsTheAssetsOrLeavesThem()
    {
        var content = Garden().ToArray();
        var bundle = Bundle.FromMemory("garden", content);
        var kept = bundle.Load<Leaf>("leaf1");
        bundle.Unload(withAssets: false);
        // The bundle is closed already, so this second call must not end the assets that the first
        // one left alive.
        bundle.Unload(withAssets: true);
        Assert.True(kept.Exists());
        Assert.False(bundle.Exists());
        Assert.Null(bundle.Load<Leaf>("leaf1"));
        Assert.Empty(Bundle.Open);

        bundle = Bundle.FromMemory("garden", content);
        var gone = bundle.Load<Leaf>("leaf1");
        // Still under way when the bundle is unloaded; it has to complete all the same, with no
        // assets.
        var late = bundle.LoadAllAsync(typeof(Leaf));
        bundle.Unload(withAssets: true);
        Assert.False(gone.Exists());
        Finish();
        Assert.Empty(late.Assets);
    }

    [Fact]
    public void WhatNobodyUsesIsGivenUpAndLoadsAnew()
    {
        var bundle = Bundle.FromMemory("garden", Garden().ToArray());
        var used = bundle.Load<Leaf>("leaf1");
        var unused = LoadAndForget();
        // Must come before the collection: the bundle gives up its own hold on assets here, and
        // only then can leaf2 be collected. The variable used keeps leaf1 alive, and the bundle
        // still knows it.
        Bundle.ReleaseUnused();
        GC.Collect();
        Assert.Same(used, bundle.Load<Leaf>("leaf1"));
        Assert.False(unused.TryGetTarget(out _));
        Assert.NotNull(bundle.Load<Leaf>("leaf2"));

        // Kept out of line so that no reference to the leaf lingers on the stack of the test,
        // which would keep it alive.
        [MethodImpl(MethodImplOptions.NoInlining)]
        WeakReference<Leaf> LoadAndForget() => new(bundle.Load<Leaf>("leaf2")!);
    }

    [Fact]
    public void TheSameAssetsGiveTheSameFile()
    {
        // The same entries as Garden() in another order. The references of Oak keep their order,
        // since that is part of the content.
        var other = new BundleWriter();
        other.AddText("note", "覚え書き");
        other.Add("Oak", "tree", [], "leaf2", "leaf1");
        other.Add("leaf1", "leaf", [1, 2]);
        other.Add("leaf2", "leaf", [3]);
        Assert.Equal(Garden().ToArray(), other.ToArray());
        // A name may be added once; the second "note" is refused even with other text.
        Assert.Throws<ArgumentException>(() => other.AddText("note", ""));

        var path = Path.Combine(Path.GetTempPath(), $"{Guid.NewGuid():N}.bundle");
        try
        {
            var info = other.Write(path);
            Assert.Equal(new FileInfo(path).Length, info.Length);
            Assert.Equal(2, Bundle.FromFile("garden", path).Load<Tree>("Oak")!.Leaves.Count);
        }
        finally
        {
            File.Delete(path);
        }
    }

    [Fact]
    public void PicturesComeAsTexturesSpritesAndAtlases()
    {
        using var bitmap = new SKBitmap(8, 4);
        bitmap.Erase(SKColors.Red);
        var writer = new BundleWriter();
        // One picture can be loaded as a Texture and as a Sprite of its full size, both under the
        // name "card".
        writer.AddPicture("card", bitmap.Encode(SKEncodedImageFormat.Png, 100).ToArray());
        writer.AddSprite("star", "card", new Rect(2, 1, 3, 2), new Vector4(1, 0, 1, 0));
        writer.AddAtlas("icons", "star", "card");
        var bundle = Bundle.FromMemory("pictures", writer.ToArray());

        var texture = bundle.Load<Texture>("card")!;
        var atlas = bundle.Load<SpriteAtlas>("icons")!;
        Assert.Equal((8, 4), (texture.Width, texture.Height));
        Assert.Equal(new Vector2(8, 4), bundle.Load<Sprite>("card")!.Size);
        Assert.Same(texture, atlas.Find("star")!.Texture);
        Assert.Equal((new Rect(2, 1, 3, 2), new Vector4(1, 0, 1, 0)), (atlas.Find("star")!.Area, atlas.Find("star")!.Border));
        // The sprite of the picture itself and the star cut from it.
        Assert.Equal(2, bundle.LoadAll<Sprite>().Count);
        bundle.Unload(withAssets: true);
        Assert.False(texture.Exists() || atlas.Exists());
    }

    [Fact]
    public void APictureGetsItsSpriteOnceTheAtlasIsThere()
    {
        var template = SceneObject.CreateTemplate("Icon");
        template.AddComponent<Picture>();
        var wanted = template.AddComponent<AtlasSprite>();
        (wanted.Atlas, wanted.Sprite) = ("late icons", "star");
        var answers = new List<Action<SpriteAtlas?>>();
        // A request for another atlas would still be counted, with an empty answer, and so break
        // the count of 2 below.
        void Note(string atlas, Action<SpriteAtlas?> answer) => answers.Add(atlas == "late icons" ? answer : _ => { });
        AtlasSprite.AtlasWanted += Note;
        var picture = template.Copy().GetComponent<Picture>()!;
        // This copy asks for the atlas and is gone before the answer comes; answering it later
        // must do no harm.
        template.Copy().Destroy();
        // The event is static, so a handler left behind would go on hearing the requests of other
        // tests.
        AtlasSprite.AtlasWanted -= Note;
        Assert.Null(picture.Sprite);

        var star = new Sprite("star", new Texture("icons", 1, 1), new Rect(0, 0, 1, 1));
        // Answers arrive after the copy was made and the handler removed, so the callback alone
        // must bring the sprite to the picture.
        answers.ForEach(answer => answer(new SpriteAtlas([star])));
        Assert.Equal(2, answers.Count);
        Assert.Same(star, picture.Sprite);
    }

    [Fact]
    public void AScreenComesFromOneBundleAndItsPicturesFromAnother()
    {
        var pictures = new BundleWriter();
        using var bitmap = new SKBitmap(2, 2);
        pictures.AddPicture("common/star", bitmap.Encode(SKEncodedImageFormat.Png, 100).ToArray());
        var star = Bundle.FromMemory("pictures", pictures.ToArray());
        var screens = new BundleWriter();
        // The compiler gets the assembly of ExampleDialog so that markup can name that component.
        // The templates are read from the output folder and must be copied there by the build.
        foreach (var template in new TemplateCompiler([typeof(ExampleDialog).Assembly]).CompileFolder(Path.Combine(AppContext.BaseDirectory, "Templates/Example")).Templates)
            screens.Add(template);

        var load = Bundle.FromMemory("screens", screens.ToArray()).LoadAsync<SceneObject>("ExampleDialog");
        Finish();
        var dialog = Assert.IsType<SceneObject>(load.Asset).Copy().GetComponent<ExampleDialog>()!;
        Assert.All(dialog.Stars, picture => Assert.Same(star.Load<Sprite>("common/star"), picture.Sprite));
    }

    [Fact]
    public void ASceneWaitsReadyUntilItMayEnter()
    {
        var folder = Directory.CreateTempSubdirectory("scene").FullName;
        File.WriteAllText(Path.Combine(folder, "Field.xml"), "<scene name='Field'><object name='Hill'/><object name='Sky'/></scene>");
        var writer = new BundleWriter();
        foreach (var template in new TemplateCompiler([]).CompileFolder(folder).Templates)
            writer.Add(template);
        // The bundle is written from compiled templates, so the source folder is no longer needed.
        Directory.Delete(folder, true);
        Bundle.FromMemory("sce_field", writer.ToArray());

        var old = new SceneObject("Old");
        var load = new SceneLoad("Field", additive: false) { MayEnter = false };
        // The scene is named "Field", and case counts: this load is done but has no scene.
        var missing = new SceneLoad("field", additive: true);
        Finish();
        stage.Frame();
        // The scene is loaded but held back, so the load rests at Ready and the old object lives
        // on until MayEnter is set.
        Assert.Equal((SceneLoad.Ready, false, true), (load.Progress, load.IsDone, old.Exists()));
        Assert.Equal((true, null), (missing.IsDone, missing.Scene));

        load.MayEnter = true;
        stage.Frame();
        // One frame is enough to enter. The load is not additive, so what stood on the stage
        // before is destroyed.
        Assert.Equal((1, "Field", false), (load.Progress, stage.ActiveScene.Name, old.Exists()));
        Assert.Equal(["Hill", "Sky"], load.Scene!.Roots.Select(root => root.Name));
    }

    [Fact]
    public void ACutOffOrForeignFileIsRefused()
    {
        var whole = Garden().ToArray();
        // Tries every shorter length from 0 up to one byte less than the whole, so a cut at any
        // place must be noticed on opening.
        for (var length = 0; length < whole.Length; length++)
            Assert.Throws<InvalidDataException>(() => Bundle.FromMemory("cut", whole.AsMemory(0, length)));
        Assert.Throws<InvalidDataException>(() => Bundle.FromMemory("page", "<html><body>Not found</body></html>"u8.ToArray()));
        // A refused file must not stay behind in the list of open bundles.
        Assert.Empty(Bundle.Open);
    }

    /// <summary>
    /// Entries are added out of order on purpose for the checks on sorting, and leaf2 comes first
    /// among the parts of Oak.
    /// </summary>
    private static BundleWriter Garden()
    {
        var writer = new BundleWriter();
        writer.Add("leaf2", "leaf", [3]);
        writer.Add("leaf1", "leaf", [1, 2]);
        writer.Add("Oak", "tree", [], "leaf2", "leaf1");
        writer.AddText("note", "覚え書き");
        return writer;
    }

    private void Finish()
    {
        // Loads go on only while frames run, so each try runs one before it looks at the count.
        // After 10 seconds without an end the assertion fails instead of hanging.
        Assert.True(SpinWait.SpinUntil(
            () =>
            {
                stage.Frame();
                return Background.Count == 0;
            },
            TimeSpan.FromSeconds(10)));
        // One more frame, for results handed over just as the count fell to zero.
        stage.Frame();
    }

    private sealed class Leaf : EngineObject
    {
        /// <summary>
        /// Set while the object is constructed, so it tells which thread the loader ran on.
        /// </summary>
        public int Thread { get; } = Environment.CurrentManagedThreadId;
    }

    private sealed class Tree : EngineObject
    {
        public required IReadOnlyList<Leaf> Leaves { get; init; }

        public int Thread { get; } = Environment.CurrentManagedThreadId;
    }

    private sealed class LeafLoader : IAssetLoader
    {
        public string Kind => "leaf";

        public Type AssetType => typeof(Leaf);

        public object Load(AssetData data) => new Leaf();
    }

    /// <summary>Stands for templates: made here, from parts that were decoded elsewhere.</summary>
    private sealed class TreeLoader : IAssetLoader
    {
        public string Kind => "tree";

        public Type AssetType => typeof(Tree);

        public bool NeedsMainThread => true;

        /// <summary>
        /// References are names; each is resolved in the listed order, so Leaves keeps the order
        /// given to the writer.
        /// </summary>
        public object Load(AssetData data) => new Tree { Leaves = [.. data.References.Select(data.Get<Leaf>)] };
    }
}
