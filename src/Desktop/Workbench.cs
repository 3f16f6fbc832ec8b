using System.Collections;
using System.Globalization;
using System.Numerics;
using Brannock.AssetBundles;
using Brannock.Resource;
using Engine;
using Game.Master;

namespace Desktop;

/// <summary>A place for templates without the game around them: all content is open at once, straight from its folder.</summary>
internal static class Workbench
{
    /// <param name="content">The content folder.</param>
    /// <param name="opened">Takes an empty canvas with a camera before it, once the cards are known too.</param>
    public static void Open(string content, Action<SceneObject> opened)
    {
        var newest = Directory.GetDirectories(Path.Combine(content, "bundles"))
            .MaxBy(folder => int.TryParse(Path.GetFileName(folder), CultureInfo.InvariantCulture, out var number) ? number : 0)!;
        var folder = Path.Combine(newest, "Android");
        foreach (var file in Directory.GetFiles(folder, "*", SearchOption.AllDirectories).Where(file => !file.EndsWith("_manifest", StringComparison.Ordinal)).Order(StringComparer.Ordinal))
            Bundle.FromFile(Path.GetRelativePath(folder, file).Replace('\\', '/'), file);

        Bundle.Find<SceneObject>("Assets")?.Copy();
        var camera = new SceneObject("Camera").AddComponent<Camera>();
        camera.Transform.Position = new Vector3(0, 0, -10);
        camera.SceneObject.Tag = "UICamera";
        camera.Layers = [Layers.Default];
        var canvas = new SceneObject("Canvas");
        canvas.AddComponent<Canvas>();

        MakePlayer();
        AssetBundles.SetService(WorkbenchBundles.Make());
        var cards = Bundle.Find<SceneObject>("CardManagers")!.Copy();
        var tables = cards.AddComponent<MasterDataManager>();
        tables.StartTask(Steps());

        IEnumerator Steps()
        {
            tables.Initialize();
            yield return GameResourceManager.Instance!.Initialize();
            yield return Wait.Until(() => tables.IsInitialized);
            opened(canvas);
        }
    }

    /// <summary>Somebody for screens to show.</summary>
    private static void MakePlayer()
    {
        GameDatabase.LoadLocalSettings();
        var player = GameDatabase.Player;
        player.SetName("黄昏のミナ");
        player.SetPlateId(10000301);
        player.SetLevel(27);
        player.SetCrystal(1580, 300);
        player.SetMedals(12450);
        player.SetRank(3, 2);
        player.SetBattleWatchingAllow(true);
    }
}
