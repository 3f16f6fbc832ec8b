/*
 * Decides once, on creation, how the engine comes into being, and then removes its own object. An
 * engine that already exists needs nothing more. With a booter already present, the engine
 * template is loaded from its bundle and copied; with neither, the booter's object is copied
 * instead.
 */
using System.Collections;
using Brannock.AssetBundles;
using Engine;

/// <summary>Makes the engine object, once the game's bundles can be loaded.</summary>
public sealed class GameEngineCreator : Component
{
    private const string AssetName = "GameEngine";

    [Fill]
    private string gameEngineBundleName;

    /// <summary>Prepares the game where it begins with this scene.</summary>
    [Fill]
    private GameEngineBooter? GameEngineBooter;

    protected override void OnCreated()
    {
        if (GameEngine.Instance is null && GameEngineBooter.Instance is not null)
        {
            // Destruction has to wait for Create, which destroys this object itself after copying
            // the template. If loading fails, the object stays and the booter shows the failure.
            StartTask(Create());
            return;
        }

        if (GameEngine.Instance is null)
            GameEngineBooter?.CopyObject();
        SceneObject.Destroy();
    }

    private IEnumerator Create()
    {
        var request = AssetBundles.RequestAsset<SceneObject>(gameEngineBundleName, AssetName, false);
        yield return request;
        if (request?.GetAsset<SceneObject>() is not { } template)
        {
            Log.Error($"[GameEngineCreator]: GameEngineアセットはNull。バンドル名：{gameEngineBundleName}");
            GameEngineBooter.Instance?.ShowFailure();
            yield break;
        }

        template.Copy();
        SceneObject.Destroy();
    }
}
