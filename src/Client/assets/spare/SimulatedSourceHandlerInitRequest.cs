using Engine;

namespace Brannock.AssetBundles;

/// <summary>Stands for the start of a simulated source, which has nothing to wait for.</summary>
public sealed class SimulatedSourceHandlerInitRequest : Component;
