namespace Engine;

/// <summary>
/// Each event goes to the nearest object, from the hit graphic upwards, that has a running component for its kind; all such components of that object hear it.
/// See <see cref="PointerSystem.PassUp{T}"/> for passing it on.
/// </summary>
public interface IPointerHandler;
