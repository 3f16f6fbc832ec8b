/*
 * Times Copy of a compiled 31-object dialog against code that builds the same tree, then times
 * loading it 300 times, prints both verdicts and returns true if both limits hold. Compile makes
 * the template once and MakeByHand is its twin in code, so a change to one must be repeated in the
 * other, or the ratio compares unlike work. Both ways go through Time, in turn, on one shared
 * stage and under one shared parent.
 */
using System.Diagnostics;
using System.Numerics;
using Engine;

/// <summary>A copy of a template takes at most three times as long as making the same objects by hand, and templates load fast enough to read all at the start.</summary>
internal static class TemplateBenchmark
{
    private const double Allowed = 3;
    private const double AllowedLoading = 500;
    private const int Rows = 10;
    private const int Copies = 100;

    public static bool Run()
    {
        var stage = new Stage();
        var compiled = Compile();
        var template = (SceneObject)new TemplateLoader(new NoAssets()).Load(compiled.Data);
        var root = new SceneObject("Root");
        var byHand = double.MaxValue;
        var byCopy = double.MaxValue;
        // Keeps the fastest of 600 rounds for each way, since a collection or another process can
        // only lengthen a round. Taking turns lets a slow spell hit both.
        for (var round = 0; round < 600; round++)
        {
            byHand = Math.Min(byHand, Time(stage, () => MakeByHand(root)));
            byCopy = Math.Min(byCopy, Time(stage, () => template.Copy(root)));
        }

        // With 40 us by hand, a copy may take up to 120 us.
        var isMet = byCopy <= Allowed * byHand;
        Console.WriteLine($"template of 31 objects: by hand {byHand:0} us, copy {byCopy:0} us, {byCopy / byHand:0.00} of {Allowed}: {(isMet ? "met" : "MISSED")}");

        var start = Stopwatch.GetTimestamp();
        // Each pass has a new loader, so nothing that one keeps can speed up the next. 500 ms for
        // 300 allows about 1.7 ms each.
        for (var i = 0; i < 300; i++)
            new TemplateLoader(new NoAssets()).Load(compiled.Data);
        var loading = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        Console.WriteLine($"300 templates: {loading:0} of {AllowedLoading} ms: {(loading <= AllowedLoading ? "met" : "MISSED")}");
        return isMet && loading <= AllowedLoading;
    }

    private static double Time(Stage stage, Func<SceneObject> make)
    {
        var clock = Stopwatch.StartNew();
        var made = new SceneObject[Copies];
        for (var i = 0; i < Copies; i++)
            made[i] = make();
        // Read before the objects are destroyed, so that clearing up does not count. 4,000 us for
        // 100 copies give 40.
        var time = clock.Elapsed.TotalMicroseconds / Copies;
        // Without this, each call would leave another 100 trees under the root that all rounds
        // share.
        foreach (var thing in made)
            thing.Destroy();
        stage.Frame();
        return time;
    }

    private static SceneObject MakeByHand(SceneObject parent)
    {
        var top = new SceneObject("Dialog", parent);
        Place(top, new Vector2(600, 900));
        top.AddComponent<Picture>().Color = Color.Black;
        // Three objects a row: ten rows and the top make the 31 that Run prints.
        for (var i = 0; i < Rows; i++)
        {
            var row = new SceneObject("Row", top);
            Place(row, new Vector2(500, 80));
            row.AddComponent<Picture>().Color = Color.White;
            var text = new SceneObject("Text", row);
            Place(text, new Vector2(300, 60));
            var label = text.AddComponent<Label>();
            label.Text = "A row";
            label.Size = 30;
            label.TakesTouches = false;
            var button = new SceneObject("Button", row);
            Place(button, new Vector2(60, 60));
            var picture = button.AddComponent<Picture>();
            picture.Color = Color.White;
            button.AddComponent<Button>().TargetGraphic = picture;
        }

        return top;
    }

    private static void Place(SceneObject made, Vector2 size)
    {
        made.Transform.IsRect = true;
        made.Transform.SizeDelta = size;
        made.Transform.AnchoredPosition = new Vector2(10, 10);
    }

    private static CompiledTemplate Compile()
    {
        var folder = Directory.CreateTempSubdirectory().FullName;
        try
        {
            var rows = string.Concat(Enumerable.Repeat("""
                <image name="Row" size="500 80" pos="10 10" color="white">
                  <text name="Text" size="300 60" pos="10 10" fontSize="30" text="A row"/>
                  <image name="Button" size="60 60" pos="10 10" color="white" component="Button" targetGraphic="#"/>
                </image>
                """, Rows));
            File.WriteAllText(Path.Combine(folder, "Dialog.xml"), $"""<template name="Dialog" is="image" size="600 900" pos="10 10" color="black">{rows}</template>""");
            // Single throws unless the folder gives exactly one template, so a failed compilation
            // stops here and not later in the loader.
            return new TemplateCompiler([]).CompileFolder(folder).Templates.Single();
        }
        finally
        {
            Directory.Delete(folder, true);
        }
    }

    private sealed class NoAssets : IAssetSource
    {
        public object? Find(Type type, string name) => null;
    }
}
