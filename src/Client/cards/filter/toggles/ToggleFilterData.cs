/// <summary>One choice of a group whose toggles are made from a master table.</summary>
public sealed record ToggleFilterData(int ID, string Name);
