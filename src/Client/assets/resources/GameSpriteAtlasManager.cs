/*
 * Answers the static AtlasWanted event by loading the atlas out of a bundle named after it. Until
 * the bundle service is ready, requests are queued; a task started at creation waits for it, then
 * empties the queue in order of arrival. Serve handles both kinds and passes the loaded atlas, or
 * null, to the request's callback.
 */
using System.Collections;
using Brannock.AssetBundles;
using Engine;

/// <summary>Loads atlases when pictures ask for them. What is asked for before there are bundles waits.</summary>
public sealed class GameSpriteAtlasManager : Component
{
    private readonly Queue<AtlasRequest> requests = new();

    /// <summary>Whether to log who is asked for and what has come of it.</summary>
    [Fill]
    public bool DebugLog { get; set; }

    protected override void OnCreated()
    {
        AtlasSprite.AtlasWanted += OnAtlasWanted;
        StartTask(ServeWaiting());
    }

    /// <summary>
    /// The event is static and would otherwise keep the destroyed manager alive and go on calling
    /// it.
    /// </summary>
    protected override void OnDestroyed() => AtlasSprite.AtlasWanted -= OnAtlasWanted;

    private void OnAtlasWanted(string atlasName, Action<SpriteAtlas?> onComplete)
    {
        if (DebugLog)
            Log.Info($"[GameSpriteAtlasManager]: Request Atlas: {atlasName}");
        var request = new AtlasRequest(atlasName, onComplete);
        if (AssetBundles.IsServiceReady)
            Serve(request);
        else
            requests.Enqueue(request);
    }

    private IEnumerator ServeWaiting()
    {
        yield return Wait.Until(() => AssetBundles.IsServiceReady);
        while (requests.TryDequeue(out var request))
            Serve(request);
    }

    private void Serve(AtlasRequest request)
    {
        // Only the bundle name is lowered: an atlas named Cards is sought as Cards in
        // tex_cards_atlas.
        var bundle = $"tex_{request.SpriteAtlasName}_atlas".ToLowerInvariant();
        if (AssetBundles.RequestAsset<SpriteAtlas>(bundle, request.SpriteAtlasName, true) is not { } load)
            return;
        load.OnCompleted += done =>
        {
            var atlas = done.GetAsset<SpriteAtlas>();
            if (DebugLog)
                Log.Info($"[GameSpriteAtlasManager]: Atlas Request: {request.SpriteAtlasName} Complete. Loaded: {atlas is not null}");
            request.OnComplete(atlas);
        };
    }

    private readonly record struct AtlasRequest(string SpriteAtlasName, Action<SpriteAtlas?> OnComplete);
}
