using System.Collections;

namespace Engine;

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
        while (AdvanceAll(ref moved))
            Moment = RoutineMoment.AfterEnd;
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

    /// <summary>Ends the tasks that were to last only while an object is switched on.</summary>
    public void StopBound(SceneObject switchedOff)
    {
        for (var i = 0; i < routines.Count; i++)
        {
            if (routines[i].IsBound && ReferenceEquals(routines[i].Owner.SceneObject, switchedOff))
                routines[i].Stop();
        }
    }

    /// <summary>Answers whether any task has ended.</summary>
    private bool AdvanceAll(ref bool moved)
    {
        var ended = false;
        for (var i = 0; i < routines.Count; i++)
        {
            if (!routines[i].Advance())
                continue;
            moved = true;
            ended |= routines[i].IsDone;
        }

        return ended;
    }
}
