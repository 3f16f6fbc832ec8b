using System.Collections;
using System.Numerics;
using Brannock.ObjectPool;
using Brannock.Resource;
using Engine;

namespace Brannock.Effect;

/// <summary>Loads the game's effects by category and plays them, one after another where several are given together.</summary>
public sealed class EffectManager : SingletonComponent<EffectManager>
{
    public const string ROOT_NAME = "3DRoot";

    private static SceneObject? root;

    private readonly ResourceCacheCollection caches = new();

    /// <summary>The effects that the game uses.</summary>
    [Fill]
    private List<EffectCategoryData> effectCategoryList = [];

    /// <summary>Whether effects play fast.</summary>
    [Fill]
    private bool isMultiplyPlay;

    /// <summary>How many times faster that is.</summary>
    [Fill]
    private float multiplySpeed = 3;

    public static bool IsMultiplyPlay => Instance is { isMultiplyPlay: true };

    /// <summary>How many times faster than usual they play now.</summary>
    public static float PlaySpeed => Instance is { isMultiplyPlay: true } manager ? manager.multiplySpeed : 1;

    /// <summary>Where effects stand that belong to nothing else.</summary>
    public static Transform Root
    {
        get
        {
            if (!root.Exists())
                root = Stage.Current.Find(ROOT_NAME) ?? new SceneObject(ROOT_NAME);
            return root.Transform;
        }
    }

    public static void SetMultiplyPlay(bool value)
    {
        if (Instance is { } manager)
            manager.isMultiplyPlay = value;
    }

    /// <summary>Lets an animation that is no effect keep pace with them.</summary>
    public static void SetMultiplyPlayByAnimator(Animator animator) => animator.Speed = PlaySpeed;

    /// <summary>The name by which an effect is played.</summary>
    public static string GetEffectName(EffectCategory category, string name) => category switch
    {
        EffectCategory.Skill or EffectCategory.TutorialSkill => $"skill/{name}",
        EffectCategory.Gacha => $"gacha/{name}",
        _ => name,
    };

    /// <summary>Loads the effects of a category, which can be played from then on, and calls back with whether that went well.</summary>
    public void LoadEffects(EffectCategory category, Action<bool>? callback)
    {
        if (FindCategory(category) is not { } data)
        {
            callback?.Invoke(false);
            return;
        }

        this.SimpleLog("エフェクトを読み込みます：{0}", category);
        GameResourceManager.Instance!.InitializeResources<SceneObject>(data.Effects, caches.GetOrCreateCache(GetCacheName(category)), callback);
    }

    /// <summary>Loads several categories and calls back once, with true, when each has come or failed; with false when there are none.</summary>
    public void LoadEffects(EffectCategory[]? categories, Action<bool>? callback)
    {
        if (categories is null or [])
        {
            callback?.Invoke(false);
            return;
        }

        var left = categories.Length;
        foreach (var category in categories)
        {
            LoadEffects(category, _ =>
            {
                if (--left == 0)
                    callback?.Invoke(true);
            });
        }
    }

    public void UnloadEffects(EffectCategory category)
    {
        if (FindCategory(category) is { } data)
            GameResourceManager.Instance?.UnloadResource(data.Effects.Resources, caches.Get(GetCacheName(category)));
    }

    /// <summary>Plays effects by their names. When one is missing none is played, and both callbacks are called at once.</summary>
    /// <param name="effectTransform">Where; null for where their templates stand.</param>
    /// <param name="callback">Called after the last one.</param>
    /// <param name="createCallback">Called with each before it shows; with null when one is missing.</param>
    /// <param name="effectNames">See <see cref="GetEffectName"/>.</param>
    public void PlayEffect<T>(EffectTransform? effectTransform, Action? callback, CreateObjectCallback<T>? createCallback, params string[] effectNames)
        where T : EffectUnitBase
    {
        var effects = Array.ConvertAll(effectNames, FindEffect<T>);
        if (Array.TrueForAll(effects, effect => effect is not null))
        {
            PlayEffect<T>(effectTransform, callback, createCallback, effects!);
            return;
        }

        GameLog.ErrorOutput($"リクエストされたEffectが存在しません request={effectNames.Length} reqest name={string.Concat(effectNames)}");
        createCallback?.Invoke(null);
        callback?.Invoke();
    }

    /// <summary>Plays effects: templates, or what is handed out by the pool already.</summary>
    /// <inheritdoc cref="PlayEffect{T}(EffectTransform, Action, CreateObjectCallback{T}, string[])"/>
    public void PlayEffect<T>(EffectTransform? effectTransform, Action? callback, CreateObjectCallback<T>? createCallback, params T[] effects)
        where T : EffectUnitBase
        => StartTask(PlaySteps(effectTransform, callback, createCallback, effects));

    /// <summary>Makes a copy of a template at a point in the world.</summary>
    /// <param name="template">The template.</param>
    /// <param name="position">Where its copy stands.</param>
    /// <param name="parent">What it is put on; the root of all effects by default.</param>
    public SceneObject Create(SceneObject template, Vector3 position, Transform? parent)
    {
        var copy = template.Copy((parent ?? Root).SceneObject);
        copy.Transform.Position = position;
        copy.Transform.LocalScale = Vector3.One;
        return copy;
    }

    private IEnumerator PlaySteps<T>(EffectTransform? effectTransform, Action? callback, CreateObjectCallback<T>? createCallback, T[] effects)
        where T : EffectUnitBase
    {
        foreach (var effect in effects)
        {
            var played = effect.IsActive ? effect : ObjectPoolManager.Instance!.RequestObject(effect, createCallback);
            if (effectTransform is not null)
                played.SetEffectTransform(effectTransform);
            if (isMultiplyPlay)
                played.SetMultiplySpeed(multiplySpeed);
            played.Play();
            yield return played.WaitEffect();
            // It has gone with what it was put on, and with it those who wait for its end.
            if (played.IsDestroyed)
                yield break;
        }

        callback?.Invoke();
    }

    /// <summary>What stands before the slash in the names of a category's effects.</summary>
    private static string GetCacheName(EffectCategory category) =>
        GetEffectName(category, "").TrimEnd('/') is { Length: > 0 } name ? name : nameof(EffectCategory.Default);

    private EffectCategoryData? FindCategory(EffectCategory category) => effectCategoryList.Find(data => data.Category == category);

    private T? FindEffect<T>(string name)
        where T : EffectUnitBase
    {
        var slash = name.IndexOf('/');
        var cache = caches.Get(slash < 0 ? nameof(EffectCategory.Default) : name[..slash]);
        return GameResourceManager.GetAsset<SceneObject>(name[(slash + 1)..], cache)?.GetComponent<T>();
    }
}
