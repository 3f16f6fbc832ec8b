using System.Collections;

namespace Engine;

internal enum RoutineMoment
{
    /// <summary>Outside the passes, while other code runs.</summary>
    None,
    Frame,
    EndOfFrame,
}

/// <summary>Moves all tasks on, in the order of their start.</summary>
internal sealed class RoutineRunner(Stage stage)
{
    private readonly List<Routine> routines = [];

    public RoutineMoment Moment { get; private set; }

    public Routine Start(Component owner, IEnumerator steps, bool whileActive)
    {
        var routine = new Routine(stage, owner, steps, whileActive);
        if (owner.IsDestroyed)
        {
            routine.Stop();
            return routine;
        }

        routines.Add(routine);
        routine.Begin();
        return routine;
    }

    /// <summary>One pass. A task that ends lets those that wait for it go on in the same pass.</summary>
    public bool Run(RoutineMoment moment)
    {
        if (routines.Count == 0)
            return false;
        Moment = moment;
        var moved = false;
        bool ended;
        do
        {
            ended = false;
            for (var i = 0; i < routines.Count; i++)
            {
                var routine = routines[i];
                if (!routine.Advance())
                    continue;
                moved = true;
                ended |= routine.IsDone;
            }
        }
        while (ended);

        Moment = RoutineMoment.None;
        routines.RemoveAll(static routine => routine.IsDone);
        return moved;
    }

    public void StopAll(Component owner)
    {
        for (var i = 0; i < routines.Count; i++)
        {
            if (ReferenceEquals(routines[i].Owner, owner))
                routines[i].Stop();
        }
    }
}
