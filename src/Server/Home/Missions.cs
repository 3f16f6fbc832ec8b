using Server.Battle;
using Server.State;

namespace Server.Home;

/// <summary>Moves the players' missions by their deeds, and rewards the completed ones.</summary>
internal sealed class Missions
{
    private readonly World world;

    public Missions(World world)
    {
        this.world = world;
        world.Deeds.Done += Count;
    }

    /// <summary>The player's log, turned to today.</summary>
    public MissionLog Of(Player player)
    {
        var log = world.Documents.Load<MissionLog>(player.Id);
        var today = world.Time.GetServerTime().Date;
        if (today > log.Day)
            log.Day = today;
        return log;
    }

    /// <summary>What the player is shown, the open missions first.</summary>
    public List<Assignment> Listed(Player player)
    {
        var log = Of(player);
        var assignments = MissionBook.On(log.Day);
        var reached = assignments.Where(log.HasReached).Select(assignment => assignment.MissionId).ToHashSet();
        return [.. assignments.Where(assignment => assignment.Mission.After is not { } earlier || reached.Contains(earlier)).OrderBy(log.HasReached)];
    }

    /// <summary>Grants the rewards of all completed missions, and answers which these were.</summary>
    public List<Assignment> Reward(Player player)
    {
        var log = Of(player);
        List<Assignment> completed = [.. log.Completed];
        log.Completed.Clear();
        world.Ledger.Grant(player, completed.SelectMany(assignment => assignment.Rewards));
        return completed;
    }

    /// <summary>Moves the missions alone, without anybody else hearing of the deed.</summary>
    public void Count(Player player, Deed deed)
    {
        var log = Of(player);
        foreach (var assignment in MissionBook.On(log.Day))
        {
            var step = assignment.Mission.Measure(deed);
            if (step <= 0 || log.HasReached(assignment))
                continue;
            log.SetProgress(assignment, Math.Min(log.ProgressOf(assignment) + step, assignment.Mission.Goal));
            if (!log.HasReached(assignment))
                continue;
            log.Completed.Add(assignment);
            if (deed is BattleFought battle)
                battle.IsMissionAchieved = true;
            world.Deeds.Tell(player, new Deed(DeedKind.MissionCleared));
        }
    }
}
