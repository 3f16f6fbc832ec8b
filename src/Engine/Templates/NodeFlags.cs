namespace Engine;

/// <summary>What an object's place differs in from one at its parent's pivot.</summary>
[Flags]
internal enum NodeFlags : byte
{
    None = 0,
    Template = 1,
    Inactive = 2,
    Rect = 4,
    Position = 8,
    Angles = 16,
    Scale = 32,
    Layer = 64,
    Tag = 128,
}
