namespace Engine;

/// <summary>A stretch of movement with a name.</summary>
[Fill]
public sealed class AnimationState
{
    public string Name { get; set; } = "";

    /// <summary>Seconds of one pass; up to the last key or call where it is 0.</summary>
    public float Length { get; set; }

    /// <summary>Whether it begins anew after each pass; else its end is held.</summary>
    public bool Loop { get; set; }

    public List<string> Tags { get; set; } = [];

    public List<AnimationTrack> Tracks { get; set; } = [];

    public List<AnimationCall> Calls { get; set; } = [];

    public List<AnimationTransition> Transitions { get; set; } = [];

    /// <summary><see cref="Length"/>, or what follows from the keys and calls.</summary>
    internal float PassLength => Length > 0
        ? Length
        : Tracks.SelectMany(track => track.Keys, (_, key) => key.Time).Concat(Calls.Select(call => call.Time)).DefaultIfEmpty().Max();
}
