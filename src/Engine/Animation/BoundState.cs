namespace Engine;

/// <summary>A state together with the living objects that it moves and calls.</summary>
internal sealed class BoundState
{
    private readonly List<BoundTrack> tracks = [];

    public BoundState(AnimationState state, SceneObject root, Action<string> complain)
    {
        State = state;
        Length = Exact(state.PassLength);
        foreach (var track in state.Tracks)
        {
            if (BoundTrack.Bind(root, track, complain) is { } found)
                tracks.Add(found);
        }

        foreach (var call in state.Calls)
        {
            if (call.Bind(root, complain) is { } found)
                Calls.Add((Exact(call.Time), found));
        }
    }

    public AnimationState State { get; }

    public double Length { get; }

    public List<(double Time, BoundCall Call)> Calls { get; } = [];

    /// <summary>The written number: as a float it may lie just behind the frame that reaches it.</summary>
    private static double Exact(float written) => Math.Round((double)written, 6);

    public void Begin()
    {
        foreach (var track in tracks)
            track.Begin();
    }

    public void Show(float time)
    {
        foreach (var track in tracks)
            track.Apply(time);
    }
}
