namespace Brannock.AssetBundles;

/// <summary>How long a pooled asset may stay.</summary>
public enum PoolLevel
{
    /// <summary>It is loaded for whoever asks and not kept.</summary>
    NoPool = 0,

    /// <summary>Until the next scene.</summary>
    SceneDestory = 1,

    /// <summary>Until there are too many.</summary>
    MyDeck = 2,

    Forever = 99,
}
