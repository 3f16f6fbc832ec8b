namespace Engine;

/// <summary>The sizes that something asks for along one axis.</summary>
/// <param name="Min">The least size with which it can do.</param>
/// <param name="Preferred">The size that it would like to have.</param>
/// <param name="Flexible">Its share of the room left over.</param>
public readonly record struct LayoutWish(float Min, float Preferred, float Flexible = 0);
