namespace Engine;

/// <summary>
/// What a task may yield: null for the next frame, one of these, another task, a plain iterator (which then runs as part of the task),
/// or any object that says whether to keep waiting. What is already true costs no frame.
/// </summary>
public abstract class Wait
{
    /// <summary>Goes on after the layout of this frame, before it is drawn.</summary>
    public static readonly Wait EndOfFrame = new EndOfFrameWait();

    /// <summary>Whether the wait is over.</summary>
    internal abstract bool IsOver(Stage stage);

    /// <summary>Called when a task begins to wait.</summary>
    internal virtual void Begin(Stage stage)
    {
    }

    /// <summary>Game seconds; they stand still while the game's clock does.</summary>
    public static Wait Seconds(double seconds) => new TimeWait(seconds);

    public static Wait Until(Func<bool> condition) => new ConditionWait(condition, true);

    public static Wait While(Func<bool> condition) => new ConditionWait(condition, false);

    /// <summary>Waits until all of the given things are over; each may be whatever a task may yield, but for plain iterators.</summary>
    public static Wait All(params object?[] waits) => new AllWait(waits);

    /// <summary>Whether a wait is asked in one of a frame's passes: conditions only in the first, so that they are asked once a frame.</summary>
    internal static bool IsAskedIn(RoutineMoment moment, object? waited) =>
        moment == RoutineMoment.Frame || waited is Routine or AllWait || (moment == RoutineMoment.EndOfFrame && waited is EndOfFrameWait);

    internal static bool IsOver(object? waited, Stage stage) => waited switch
    {
        Routine routine => routine.IsDone,
        Wait wait => wait.IsOver(stage),
        IWait own => !own.KeepWaiting,
        _ => true,
    };

    private sealed class EndOfFrameWait : Wait
    {
        internal override bool IsOver(Stage stage) => stage.Routines.Moment == RoutineMoment.EndOfFrame;
    }

    private sealed class TimeWait(double seconds) : Wait
    {
        private double end;
        private long frame;

        internal override void Begin(Stage stage)
        {
            end = stage.Clock.Time + seconds;
            frame = stage.Clock.FrameCount;
        }

        /// <summary>Even no time at all lasts until the next frame, or a loop around it would never let the frame end.</summary>
        internal override bool IsOver(Stage stage) => stage.Clock.Time >= end - Clock.Tolerance && stage.Clock.FrameCount != frame;
    }

    private sealed class ConditionWait(Func<bool> condition, bool wanted) : Wait
    {
        internal override bool IsOver(Stage stage) => condition() == wanted;
    }

    private sealed class AllWait(object?[] waits) : Wait
    {
        private readonly bool[] over = new bool[waits.Length];
        private bool isNew;

        internal override void Begin(Stage stage)
        {
            Array.Clear(over);
            isNew = true;
            foreach (var wait in waits)
                (wait as Wait)?.Begin(stage);
        }

        internal override bool IsOver(Stage stage)
        {
            var all = true;
            for (var i = 0; i < waits.Length; i++)
            {
                if (!over[i] && (isNew || IsAskedIn(stage.Routines.Moment, waits[i])))
                    over[i] = IsOver(waits[i], stage);
                all &= over[i];
            }

            isNew = false;
            return all;
        }
    }
}
