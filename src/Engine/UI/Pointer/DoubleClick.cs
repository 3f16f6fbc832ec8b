using System.Numerics;

namespace Engine;

/// <summary>
/// The rule for a press that follows another one at once and at its place: it never takes back or answers what that one has just brought about.
/// A press that did nothing is no first half, and wherever nothing has changed each press counts, however fast.
/// </summary>
internal sealed class DoubleClick(Stage stage)
{
    private const double Seconds = 0.35;

    /// <summary>The latest press that has done something.</summary>
    private PointerEvent? first;
    private double time;
    private bool isElsewhere;
    private bool isSettled;

    /// <summary>What the latest click met, whether or not that was told.</summary>
    private (Vector2 Place, double Time, SceneObject? Target) latest = (default, double.NegativeInfinity, null);

    /// <summary>Whether quick clicks at one place go on that have met different things.</summary>
    public bool HasStrayed { get; private set; }

    /// <summary>A press does something.</summary>
    public void Begin(PointerEvent press)
    {
        if (first == press)
            return;
        (first, time) = (press, press.PressTime);
        isElsewhere = isSettled = false;
    }

    /// <summary>It has chosen or switched something, which another click there would undo. That holds for as long as quick clicks go on.</summary>
    public void Settle(PointerEvent press)
    {
        Begin(press);
        isSettled = true;
    }

    /// <summary>Something else lies now where it was. What the press has settled is out of reach, so quick clicks that go on soon count again.</summary>
    public void Cover() => (isElsewhere, isSettled) = (first is not null, false);

    /// <summary>Something goes away with all that is in it.</summary>
    public void Leave(SceneObject leaving)
    {
        for (var at = first?.Pressed; at is not null; at = at.Parent)
        {
            if (at == leaving)
                Cover();
        }
    }

    /// <summary>Whoever moves the pointer away and comes back clicks anew.</summary>
    public void Move(Vector2 position)
    {
        if (!Ignores(position))
            isElsewhere = isSettled = false;
        if (PointerSystem.IsBeyondThreshold(latest.Place, position))
            latest.Time = double.NegativeInfinity;
    }

    /// <summary>Hears of every press, and of what a click there would reach.</summary>
    public void Follow(Vector2 position, SceneObject? target)
    {
        var now = stage.Clock.UnscaledTime;
        var goesOn = now - latest.Time < PointerSystem.SecondsToRead && !PointerSystem.IsBeyondThreshold(latest.Place, position);
        HasStrayed = goesOn && (HasStrayed || target != latest.Target);
        latest = (position, now, target);
    }

    public bool Ignores(Vector2 position) =>
        (isElsewhere || isSettled) && stage.Clock.UnscaledTime - time < Seconds && !PointerSystem.IsBeyondThreshold(first!.PressPosition, position);

    /// <summary>Whether the press that comes now is ignored.</summary>
    public bool Takes(Vector2 position)
    {
        var isIgnored = Ignores(position);
        if (isIgnored && isSettled)
            time = stage.Clock.UnscaledTime;
        return isIgnored;
    }
}
