namespace Brannock.ObjectPool;

/// <summary>Is handed an object before anybody sees it; null when there is none, as for an effect whose art is missing.</summary>
public delegate void CreateObjectCallback<in T>(T? instance)
    where T : class;
